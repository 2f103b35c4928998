// Draws art as pixels. This can be done on any core.
#pragma once

#include "engine/Math.h"
#include "engine/draw/KeptPixels.h"

class ArtPen;

// Draws vector art. `area` surrounds it, and the result remembers where the art's 0, 0 is.
PixelsRef DrawnPixels(const Rect& area, const std::function<void(ArtPen&)>& draw);
// Draws an image of that size in pixels. A large one is drawn in parts, on several cores at the same time.
PixelsRef DrawnPixels(int width, int height, const std::function<void(struct _cairo*)>& draw);
// Takes over the image and keeps the part in which something can be seen.
PixelsRef SeenPixels(cairo_surface_t* image);
