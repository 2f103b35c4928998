// A picture that can fill a rectangle of any size. It consists of pixels from a file, or of art that is drawn for the
// wanted size.
#pragma once

#include "engine/Math.h"

typedef struct _cairo_surface cairo_surface_t;
class ArtPen;
class Painter;

// The borders that keep their width when a picture is stretched, in pixels.
struct PictureRims {
    float Left = 0, Top = 0, Right = 0, Bottom = 0;
    bool operator==(const PictureRims&) const = default;
};

class Picture : public std::enable_shared_from_this<Picture> {
public:
    // Draws the art between 0, 0 and `size`.
    using Art = std::function<void(ArtPen&, Vector2 size)>;

    static constexpr int LongestSide = 8192; // pixels of a picture from a file
    // Returns null when the data is no readable PNG, or when one of its sides is longer.
    static std::shared_ptr<const Picture> FromPng(std::string_view data, PictureRims rims = {});
    static std::shared_ptr<const Picture> FromArt(Vector2 size, Art art);
    // A picture so large that mostly only a part of it is seen, such as a map. Its parts are drawn and kept when they
    // come into view. `parts` draws the picture between 0, 0 and `size`, in pixels. It can leave out what the painter
    // doesn't show. Such a picture is always shown as a whole, whatever Fill the style has.
    using Parts = std::function<void(Painter&, Vector2 size)>;
    static std::shared_ptr<const Picture> FromParts(Vector2 size, Parts parts);
    static constexpr int PartSide = 256; // pixels of a part; the last ones may be smaller
    ~Picture();

    // The picture's size when nothing stretches it.
    Vector2 Size() const { return size; }

private:
    friend class Painter;
    Picture();
    Picture(const Picture&) = delete;
    // Draws the picture at a size in the context's units, which may differ from pixels.
    void Draw(struct _cairo* target, Vector2 to) const;

    uint64_t id;
    Vector2 size;
    PictureRims rims;
    Art art;
    Parts parts;
    cairo_surface_t* pixels = nullptr;
};
