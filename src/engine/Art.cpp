/*
 * Keeps a pointer to the one Art object in use. Until Use has been called, Used falls back to a
 * plain Art, so callers never get a null.
 */
#include "engine/Art.h"

#include "engine/draw/ArtPen.h"
#include "engine/draw/Picture.h"

static const Art* used = nullptr;

void Art::Use(const Art& art) {
    used = &art;
}

const Art& Art::Used() {
    static const Art plain;
    return used ? *used : plain;
}

std::shared_ptr<const Picture> Art::Sprite(std::string_view) const {
    return Picture::FromArt({80, 80}, [](ArtPen& pen, Vector2 size) {
        pen.Ellipse(size.X / 2, size.Y / 2, size.X / 2, size.Y / 2).Fill(Hex(0x808080));
    });
}

const TileLook& Art::Look(const TileLookName*) const {
    static const TileLook bare;
    return bare;
}
