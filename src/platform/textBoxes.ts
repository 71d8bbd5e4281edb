// A phone's text boxes grow with their text.
