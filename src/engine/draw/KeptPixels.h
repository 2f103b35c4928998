// Finished pixels, from which frames are put together. They never change.
#pragma once

#include "engine/Standard.h"

typedef struct _cairo_surface cairo_surface_t;

struct KeptPixels {
    // Takes over an image of colours or a mask. Its device offset says where it is, relative to the point at which it
    // is drawn. Equal rows can be stored once: `rows` then has, for each row, the index of the stored one.
    explicit KeptPixels(cairo_surface_t* surface, std::vector<int> rows = {});
    struct Span {
        int First, End;
    };
    static Span SeenIn(const uint32_t* row, int width); // the part that isn't transparent; empty if there is none
    // The same for colours, when the caller already knows which part of each row isn't transparent.
    KeptPixels(cairo_surface_t* surface, std::vector<Span> seen, std::vector<int> rows = {});
    ~KeptPixels();
    KeptPixels(const KeptPixels&) = delete;
    KeptPixels& operator=(const KeptPixels&) = delete;

    const uint8_t* Row(int y) const {
        return First + static_cast<size_t>(Rows.empty() ? y : Rows[static_cast<size_t>(y)]) * PerRow;
    }
    size_t Bytes() const;
    // An image with all its rows, for drawing it turned. The caller must destroy it.
    cairo_surface_t* Unfolded() const;

    cairo_surface_t* const Surface;
    const std::vector<int> Rows;
    const uint8_t* First;
    size_t PerRow; // in bytes
    int Width, Height;
    int X, Y; // where the first pixel is, relative to the point at which they are drawn
    bool IsMask;
    uint64_t Number;        // different for all pixels that were ever made
    std::vector<Span> Seen; // for each row of colours, the part that isn't transparent
};
using PixelsRef = std::shared_ptr<const KeptPixels>;

// A new number each time. It stands for a look that can't be described by a key.
uint64_t NewLook();
