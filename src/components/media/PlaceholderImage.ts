/** Stands in a thumbnail's place until it has loaded. */
export const PlaceholderImage =
  'data:image/png;base64,' +
  'iVBORw0KGgoAAAANSUhEUgAAAMIAAADDBAMAAAAik9OnAAAAMFBMVEXDytTDytTDytTDytTDytTDytTDytTDytTDytTDytTD' +
  'ytTDytTDytTDytTDytTDytQJJUzqAAAAEHRSTlMAESIzRFVmd4iZqrvM3e7/dpUBFQAAAvhJREFUeNrtmT1v00AYx22nNE0F' +
  'xWJASICUHZVkZSkZmQJzF8ongG/QILEnEhOTy8Ccih2qfIICK0OrNhIDQ8pbado0D/di13YSmruzr1Kq/2+MHufnx7577vyc' +
  '4wAAAAAAAAAAAAAAAAC4BNz80KPpDL8+MxXcUvl/4XhpJphTFTBFzciwTuocmgiukA5PDAwPtQw/DQxtdt07XyHQXWWRx/oC' +
  'j13WVYyts1hf21BkV1VVRx2LXdM2XCXqKwcHRJvahiWi38rBj4l2tQ3XiX4oB1eIDkwMB3aCYZgxw4OP319bNSzwetewaCjs' +
  'cMOgas+wIIt2w54hXD1+2TME0tC3Z9iWhhN7hnAfMpxlw5b1p9SUhiN7hoo07NkzFKXhhcW6JIbrYKYr3wVUb6yiky7yyrYN' +
  'wbFlwyJRy66hfe5WPAdDic+vlk1DM7FkWjGEda5lz7CeWvfHR29mwzxfzYJUEm677+doeMr+fLOUSuIOUSc/A+8ODHwnmYTL' +
  'NpWnfm4GnkJHjtgoiWX+Wr7kZeBfy+J+4yQKYjMzrOZkYJ+y9DmadjKJFTm2uvkYCnT2yKMk5qJ+SS0Xw0r8xKMk+IvpB4m2' +
  'UiYDf+TDcmLH3RLTgxrFvHYz9+N9V5REU97983x2914vOWZEEm/Cnphoom1kNvAU9keqOIVNlfrZ1jiDwdsZaUTKbx+ZlZgV' +
  'nYyGuzTSBJJJ7MczWwxkcwMvP1Qb+4A7LcfVSYxkcwOroPQn/XspmuFhhRVPzNjgbk/opAa8ziY/hboZDLcndYOLvbepTQ6/' +
  'B2PD1sQe5I3R13JobDhhV/+dEiZrh6khUXj+j6gdGQxHU+NE7WibG1rTA+syWUODStdYrqimhg2VyGVDwxK76ptSpCfaZbva' +
  'hmtsnCt2/HntoE/ahkX1Uws3UH2gKebHqur5sWvaBt0zlLK2QZRNpXMgbzVuNGlR0TrL2jMw2D+Ps3+meAHnos49ZcN7x5BH' +
  'iufTrxwAAAAAAAAAAAAAAAAAl4B/oRFm4mP3FgAAAAAASUVORK5CYII=';
