// Phones leave a page that is covered as it is.
