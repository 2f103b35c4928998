// Changes files of pictures, for those that the game sends elsewhere.
#pragma once

#include "engine/Standard.h"

typedef struct _cairo_surface cairo_surface_t;

namespace PictureFile {
// The pixels of a PNG file. Null when the data is no readable PNG, or when one of its sides is longer than
// Picture::LongestSide. Who gets them destroys them.
cairo_surface_t* ReadPng(std::string_view data);

// These return nothing when ReadPng can't read the data.
std::string Shrink(std::string_view png, int longestSide); // a PNG file whose sides are no longer than that
std::string ToJpg(std::string_view png);                   // what was transparent becomes black
} // namespace PictureFile
