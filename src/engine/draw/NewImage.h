// Images that are drawn into: transparent at first, and in memory that was used before, where there is some. The system
// hands out fresh pages one by one as they are written to, which takes longer than drawing something small.
#pragma once

#include <cairo.h>

cairo_surface_t* NewImage(int width, int height, cairo_format_t format = CAIRO_FORMAT_ARGB32);

// The pixels of a whole frame, black at first. Got from the heap they come in thousands of small pages, all at once,
// which holds up a frame by 30 ms. These come in few large ones, to the cores that draw there. They last as long as the
// surface.
cairo_surface_t* NewFrameImage(int width, int height);
