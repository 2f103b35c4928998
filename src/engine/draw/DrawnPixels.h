// Art as pixels. Any core can draw it.
#pragma once

#include "engine/Math.h"
#include "engine/draw/PixelSteps.h"

class ArtPen;

// Vector art, with its 0, 0 at that of the pixels.
PixelsRef DrawnPixels(const Rect& area, const std::function<void(ArtPen&)>& draw);
// The same of that size, in pixels. What is large is drawn in parts, on several cores at a time.
PixelsRef DrawnPixels(int width, int height, const std::function<void(struct _cairo*)>& draw);
// Takes the image over and keeps the part that shows anything.
PixelsRef SeenPixels(cairo_surface_t* image);
