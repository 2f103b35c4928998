// Makes a transparent image to draw into, if possible in memory that was used before. New memory comes from the system
// page by page when it is first written to, which takes longer than drawing something small.
#pragma once

#include <cairo.h>

cairo_surface_t* NewImage(int width, int height, cairo_format_t format = CAIRO_FORMAT_ARGB32);

// Makes the image of a whole frame, black at first. Usual memory would come in thousands of small pages at once, which
// holds up the frame by 30 ms. This function gets a few large pages instead, which are freed with the image.
cairo_surface_t* NewFrameImage(int width, int height);
