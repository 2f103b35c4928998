// The button that leads to what a new level has opened, and to what is recommended at the player's level. It names one
// thing at a time; the others wait behind it.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;
class _TextData_LevelPopUp;

class ContentOffers {
public:
    void OfferContent(int uicon); // after those that wait there already
    void ClickOpenContent();
    void NoteSeen(int uicon);           // the player has opened it, whichever way: only a recommendation stays
    void ShowNextContent();             // as things stand now
    static void OpenContent(int uicon); // the dungeons with the recommended one

    // The dungeon that is recommended at the player's level; null before there is one.
    static const _TextData_LevelPopUp* RecommendedNow();

    Ref<SceneObject> _Button_LevelContent;
    uint64_t OfferedGear = 0;     // better than what he wears; 0 none
    List<int> _Queue_OpenContent; // the kinds of the windows that are offered

private:
    static std::string NameOfOffer(int uicon);
};
