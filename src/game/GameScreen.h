// What the game wants of the screen: that a message is shown, a question asked, a window opened or closed. The game
// calls this and knows none of the windows; the screen does it (ui/framework/GameScreen.cpp). Before there is a screen,
// nothing happens.
//
// What has changed isn't told here, but by News.h.
#pragma once

#include "engine/Callback.h"
#include "engine/Routine.h"
#include "game/News.h"

#include <string>

class SceneObject;

struct GameScreen {
    // --- Messages
    static void Toast(const std::string& text, bool isGood = false); // a short one: red, or green for what went well
    struct Banner {
        std::string Text;                     // "|" parts its pieces
        float Seconds = 5, SecondsOfLast = 5; // of each piece, and of the last one
        bool IsCelebrated = false;
        std::string Sound;
    };
    static bool Show(const Banner& banner);              // in the line for notices; false without that line
    static void LeadBannerToSiege();                     // a press on it opens the ways there
    static bool TellWhoSignsIn(const std::string& text); // false when the login scene isn't shown
    // A dialog with one button; what follows it, and a title instead of the usual one.
    static void Notice(const std::string& text, Callback<void()> then = {}, const std::string& title = {});
    static void Ask(const std::string& question, Callback<void()> yes, const std::string& title = {});

    // --- Windows
    static void Open(enum_UICon window);
    static void Close(enum_UICon window);
    static bool IsOpen(enum_UICon window);      // its own flag is on
    static bool IsShown(enum_UICon window);     // and everything around it is shown, too
    static void CloseAll();                     // but those that a death brings
    static void Talk(int npc, uint32_t unique); // with that one, who stands in the field
    static bool IsEnhancing();                  // the show of an attempt to enhance an item has the screen
    static void OpenSiege(int tab);
    static void ShowGathering(const std::string& title, float seconds); // the gauge of what is under way

    // --- The field behind them
    static bool IsSigningIn(); // the login scene is there
    static bool HasControls(); // the main screen is there, so the player can act
    static bool IsCovered();   // something keeps all touches from the main screen: keys do no more than a touch could

    // --- The camera's trips to somebody who talks or shows something; see RunState
    static Routine CameraAction(int action, Ref<SceneObject> on); // until it has come there; then it stays
    static void StopCameraAction();

    // --- Single windows
    static void CloseTrade();                      // with another player
    static bool OfferLostEquipment(bool isOfShop); // what comes back for a ticket; false without such a window
    static void EndTutorialStep();                 // what the tutorial asks for has been done before

    // --- For News.h: the windows that have said how they take it are told, while they are shown
    static void RefreshWindows(Refresh what);
    static void RefreshWindow(Refresh what, enum_UICon window);
};
