// The button that leads to what a new level has opened, and to what is recommended at the player's level. It offers one
// thing at a time.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;
class _TextData_LevelPopUp;

class ContentOffers {
public:
    void OfferContent(int uicon); // adds a window to the offers, after those that wait already
    void ClickOpenContent();
    // The player has opened that window, in whichever way: it is no longer offered, unless it is recommended.
    void NoteSeen(int uicon);
    void ShowNextContent();             // shows the first offer on the button, or hides the button
    static void OpenContent(int uicon); // opens a window; the window of dungeons shows the recommended one

    // The dungeon that is recommended at the player's level; null if there is none.
    static const _TextData_LevelPopUp* RecommendedNow();

    Ref<SceneObject> _Button_LevelContent;
    uint64_t OfferedGear = 0;     // id of gear in the bag that is better than what the character wears; 0 for none
    List<int> _Queue_OpenContent; // the windows that are offered (enum_UICon), the next one first

private:
    static std::string NameOfOffer(int uicon);
};
