// What is seen around the letters of a text: its outline and its shadow. Both are made from the drawn letters, since
// stroking the path around each Korean letter takes a millisecond for a few words.
#pragma once

#include <cairo.h>

// Widens everything in a mask (CAIRO_FORMAT_A8) by so many pixels to all sides, with round corners. What would reach
// beyond the mask is cut off.
void WidenMask(cairo_surface_t* mask, double pixels);
