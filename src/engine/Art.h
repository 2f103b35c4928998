// What the game looks and sounds like where no content pack tells it. The engine asks for it by names whose meaning it
// doesn't know, and the game answers with one object of its own (src/art/). Without a game sprites are grey discs, the
// ground of the field is bare, and nothing is heard.
#pragma once

#include "engine/TileLook.h"

class Picture;
struct Tile;

class Art {
public:
    static const Art& Used();

    virtual ~Art() = default;
    // Always the same for the same name, as with sounds.
    virtual std::shared_ptr<const Picture> Sprite(std::string_view name) const;
    // The colour in which a text of that colour is drawn.
    virtual Color Ink(const Color& wanted) const { return wanted; }
    virtual float SoundLength(std::string_view /*name*/) const { return 0; }  // seconds
    virtual std::string Sound(std::string_view /*name*/) const { return {}; } // as a WAV file; takes a while
    virtual const TileLook& Look(const Tile* tile) const; // for good; no tile looks like one without a name

protected:
    static void Use(const Art& art); // from now on, and for good
};
