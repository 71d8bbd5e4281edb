// Phones take no taps while a page slides in.
