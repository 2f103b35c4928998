// Images that are drawn into: transparent at first, and in memory that was used before, where there is some. The system
// hands out fresh pages one by one as they are written to, which takes longer than drawing something small.
#pragma once

#include <cairo.h>

cairo_surface_t* NewImage(int width, int height, cairo_format_t format = CAIRO_FORMAT_ARGB32);
