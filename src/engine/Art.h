// Stand-in art for everything that no content pack has a picture or a sound for. The engine only knows the names of
// these things; the game gives it one object of this class that knows what they mean (src/art/). Without that object
// sprites are grey discs, the ground of the field is bare, and nothing is heard.
#pragma once

#include "engine/TileLook.h"

class Picture;
struct TileLookName;

class Art {
public:
    static const Art& Used();

    virtual ~Art() = default;
    // Returns the same picture each time for the same name. Sounds don't change either.
    virtual std::shared_ptr<const Picture> Sprite(std::string_view name) const;
    // The colour in which a text is really drawn when its colour is `wanted`.
    virtual Color Ink(const Color& wanted) const { return wanted; }
    virtual float SoundLength(std::string_view /*name*/) const { return 0; } // seconds
    // The bytes of a WAV file; making them takes a while.
    virtual std::string Sound(std::string_view /*name*/) const { return {}; }
    // How tiles with that look are drawn; null for those that have none. What is returned stays valid for good.
    virtual const TileLook& Look(const TileLookName* name) const;

protected:
    static void Use(const Art& art); // sets what Used returns; `art` must live as long as the program
};
