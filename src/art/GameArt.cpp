// Connects the engine to the game's own drawings and sounds.
#include "art/Ink.h"
#include "art/SoundArt.h"
#include "art/field/GroundLook.h"
#include "art/sprites/Sprites.h"
#include "engine/Art.h"

namespace {
class GameArt : public Art {
public:
    // Hands the object itself to the engine, so it must live as long as the engine asks for art.
    GameArt() { Use(*this); }
    std::shared_ptr<const Picture> Sprite(std::string_view name) const override { return DrawSprite(name); }
    Color Ink(const Color& wanted) const override { return Ink::Readable(wanted); }
    float SoundLength(std::string_view name) const override { return SoundArt::LengthOf(name); }
    std::string Sound(std::string_view name) const override { return SoundArt::Make(name); }
    const TileLook& Look(const TileLookName* name) const override { return GroundLook::Of(name); }
};
// Nothing calls this by name; its constructor makes the connection, so without this object the
// engine would have no drawings or sounds.
const GameArt gameArt;
} // namespace
