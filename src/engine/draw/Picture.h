// Something that fills a rectangle of any size: pixels from a file, or art that is drawn to measure.
#pragma once

#include "engine/Math.h"

typedef struct _cairo_surface cairo_surface_t;
class ArtPen;
class Painter;

// The rims that keep their width when a picture is stretched.
struct PictureRims {
    float Left = 0, Top = 0, Right = 0, Bottom = 0;
    bool operator==(const PictureRims&) const = default;
};

class Picture : public std::enable_shared_from_this<Picture> {
public:
    // Draws into 0, 0 … size.
    using Art = std::function<void(ArtPen&, Vector2 size)>;

    // None when the data is no readable PNG, or one larger than 8192 pixels.
    static std::shared_ptr<const Picture> FromPng(std::string_view data, PictureRims rims = {});
    static std::shared_ptr<const Picture> FromArt(Vector2 size, Art art);
    // One so large that mostly a part of it is seen, as that of a map: it is drawn and kept in parts, when they come
    // into view. `parts` draws into 0, 0 … size, in pixels, and may leave out what the painter doesn't show.
    using Parts = std::function<void(Painter&, Vector2 size)>;
    static std::shared_ptr<const Picture> FromParts(Vector2 size, Parts parts);
    ~Picture();

    // The size it has by itself.
    Vector2 Size() const { return size; }
    PictureRims Rims() const { return rims; }

private:
    friend class Painter;
    Picture();
    Picture(const Picture&) = delete;
    // Draws itself at a size in units, on a context whose units may be any number of pixels.
    void Draw(struct _cairo* target, Vector2 to) const;

    uint64_t id;
    Vector2 size;
    PictureRims rims;
    Art art;
    Parts parts;
    cairo_surface_t* pixels = nullptr;
};
