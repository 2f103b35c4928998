// The button that offers the player one thing at a time, in this order:
//   1. better gear that lies in the bag;
//   2. a way to become stronger at once, such as points that he hasn't spent (idleStrengths in ContentOffers.cpp);
//   3. what levels have opened, and what is recommended at his level.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;
class _TextData_LevelPopUp;
enum class enum_UICon : int32_t;

class ContentOffers {
public:
    // Either gear to put on or a window to open. Without a name nothing is offered.
    struct Offer {
        std::string Name;
        uint64_t Gear = 0; // its id
        int Window = 0;
    };

    void OfferContent(int uicon); // adds what a level has opened, after the windows that wait already
    void ClickOpenContent();
    // The player has opened that window, in whichever way: it is no longer offered, unless it is recommended.
    void NoteSeen(enum_UICon window);
    void ShowNextContent();             // shows the first offer on the button, or hides the button
    static void OpenContent(int uicon); // opens a window; that of dungeons or skills shows the one that is recommended

    // The dungeon that is recommended at the player's level; null if there is none.
    static const _TextData_LevelPopUp* RecommendedNow();

    Ref<SceneObject> _Button_LevelContent;
    Offer Offered;                // what the button shows, and does when it is pressed
    List<int> _Queue_OpenContent; // what levels have opened (enum_UICon), the next one first

private:
    Offer NextOffer() const; // the first one in the order above
};
