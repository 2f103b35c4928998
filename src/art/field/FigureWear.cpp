/*
 * Finds the shape of a worn piece by the first entry whose words all occur in its name, then
 * settles its quality and colour.
 */
#include "art/field/FigureWear.h"

#include "art/sprites/SpriteArt_Parts.h"

WornPiece WornPiece::Named(std::string_view name) {
    using enum Shape;
    static constexpr std::pair<std::string_view, Shape> shapes[]{
        {"goblin cap", GoblinCap},
        {"head scarf", Scarf},
        {"helmet", Helmet},
        {"gat", Gat},
        {"hat", ReedHat},
        {"armor", Jacket},
        {"robe", Robe},
        {"trousers", Trousers},
        {"skirt", Skirt},
        {"shoes", Shoes},
        {"pauldrons", Pauldrons},
        {"gloves", Gloves},
        {"sword", Sword},
        {"bow", Bow},
        {"fan", Fan},
        {"staff", Staff},
        {"spear", Spear},
        {"needle", Needles},
        {"claw", Claws},
        {"gun", Gun},
        {"club", Club},
        {"shield", Shield},
    };
    const SpriteName words(name);
    for (const auto& [telling, shape] : shapes) {
        if (!words.HasAll(telling)) continue;
        WornPiece piece{.Is = shape, .Make = static_cast<uint8_t>(MakeOf(words))};
        // The quality decides what a hat is: 1 stays a reed hat, 2 is a cotton hat, 3 or more a
        // helmet.
        if (shape == ReedHat && piece.Make >= Better) piece.Is = piece.Make == Better ? CottonHat : Helmet;
        // Must follow the lines that settle shape and quality, since IsDyed asks for both.
        if (piece.IsDyed() || words.Has("crest")) piece.Tone = RgbOf(words.Tone());
        return piece;
    }
    return {};
}

Wear Wear::Nothing() {
    Wear wear;
    // A new Wear holds Usual pieces, which would show the clothes of the class.
    wear.Pieces.fill(WornPiece::Nothing());
    return wear;
}
