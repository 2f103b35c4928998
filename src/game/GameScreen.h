// Lets the game show messages, ask questions, and open or close windows without knowing the windows themselves. The
// functions are defined with the windows, most of them in ui/framework/GameScreen.cpp; before there is a screen they do
// nothing.
//
// To announce that the game's state has changed, use News.h instead.
#pragma once

#include "engine/Callback.h"
#include "engine/Routine.h"
#include "game/News.h"

#include <string>

class SceneObject;

struct GameScreen {
    // --- Messages
    static void Toast(const std::string& text, bool isGood = false); // a short message, in red; in green if isGood
    struct Banner {
        std::string Text;            // "|" separates pieces, which are shown one after the other
        float fWait = 5, fWaitL = 5; // for how many seconds each piece is shown, and for how many the last one
        bool IsCelebrated = false;
        std::string strSound;
        std::string Heading; // says what the notice is about, if its text doesn't
    };
    static bool Show(const Banner& banner); // shows a banner in the line for notices; false if there is no such line
    // Shows a text in the login scene; false if that scene isn't open.
    static bool TellWhoSignsIn(const std::string& text);
    // A dialog with one button. `then` is called after the press; an empty title gives the usual one.
    static void Notice(const std::string& text, Callback<void()> then = {}, const std::string& title = {});
    // The same for what the player can't do, by the server or the client, where the text is too long for a Toast or has
    // to be confirmed. So what all such dialogs do, such as a sound, has one place. The older ones are an OlderNotice.
    static void Refuse(const std::string& text, Callback<void(bool confirm)> answer = {},
                       const std::string& title = {});
    static void Ask(const std::string& question, Callback<void()> yes, const std::string& title = {});

    // --- Windows
    static void Open(enum_UICon window);
    static void Close(enum_UICon window);
    static bool IsOpen(enum_UICon window);      // the window itself is switched on
    static bool IsShown(enum_UICon window);     // the window is open, and nothing around it is hidden
    static void CloseAll();                     // closes all windows, except for those that open when the player dies
    static void CloseWindowsOfDeath();          // closes these
    static void Talk(int npc, uint32_t unique); // talks with this NPC of the field
    static bool IsEnhancing();                  // the animation of an attempt to enhance an item is running
    static void OpenSiege(int tab);
    static void ShowGathering(const std::string& title, float seconds); // the progress bar of gathering something

    // --- What the screen shows at the moment
    static bool IsSigningIn(); // the login scene is open
    static bool HasControls(); // the main screen is open, so the player can act
    // Something has the player's whole attention, such as the end of an enhancement or a moving camera: the keys do
    // nothing, and the character doesn't walk or gather by them. Other windows leave him his keys. Which windows take
    // them, their layouts say (UICon::TakesAttention); the rest stands in ShortcutInput::IsScreenCovered.
    static bool IsCovered();

    // --- The camera moves to somebody who talks or shows something; see RunState
    // Ends when the camera has arrived; the camera stays there.
    static Routine CameraAction(int action, Ref<SceneObject> on);
    static void StopCameraAction();

    // --- The map changes
    // Makes the screen black, and clears it when the own character stands on the new map; each takes so many seconds.
    // In between, `covered` and `clears` are called.
    static void CoverMapChange(float seconds, Callback<void()> covered, Callback<void()> clears);

    // --- Single windows
    // Offers equipment that a ticket brings back; false if there is no such window.
    static bool OfferLostEquipment(bool isOfShop);
    static void EndTutorialStep(); // skips a step of the tutorial that the player has already done

    // --- Only for News.h: tells the open windows that have registered for this news
    static void RefreshWindows(Refresh what);
    static void RefreshWindow(Refresh what, enum_UICon window);
};
