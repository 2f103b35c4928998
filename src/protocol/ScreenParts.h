// Whether a player already has a part of the main screen that beginners don't have. The client shows it then, and the
// server hands out what is used there. The table ScreenParts says which quest and which level bring each part.
#pragma once

struct PlaceInGame {
    int Quest = 0; // of the story
    int Level = 0;
};
constexpr bool HasScreenPart(const PlaceInGame& player, const PlaceInGame& ofPart) {
    return player.Quest >= ofPart.Quest || player.Level >= ofPart.Level;
}
