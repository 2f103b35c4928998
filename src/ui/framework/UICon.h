// The base of the newer windows. Opening and closing a window changes the rest of the screen: a full window closes all
// others, a small one opens beside them, and an inner one only shows itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "engine/Handlers.h"

class Button;
class ListItem;
enum class enum_SortingLayer : int32_t;
enum class enum_UICon : int32_t;
enum class enum_WindowType : int32_t;

// Small windows of the same group replace each other.
enum class WindowGroup : int32_t {
    None = 0,
    DungeonLists = 3,
    // No groups:
    StaysOpen = 1000,      // the window stays open when all others are closed
    LeavesGoodsBar = 2000, // the bar with the player's money stays on the main screen; other full windows take it over
};
EnumMembers MembersOf(WindowGroup);

class UICon : public Component {
public:
    // --- What the layout says of a window
    enum_WindowType WinType{};
    enum_SortingLayer SLayer{};
    WindowGroup GroupIndex = WindowGroup::None;
    bool SavemodeOpen = false; // opens in the battery-save mode, too
    // Behind a full window the field is no longer drawn, and its sounds are softer. These two leave it as it is.
    bool DrawsField = false, KeepsVolume = false;
    // The window isn't a dialog although it darkens what lies below: Enter presses none of its buttons.
    bool AsksNothing = false;
    // While the player sees the window, his keys do nothing, and the character doesn't walk or gather by them.
    bool TakesAttention = false;
    // Buttons that don't work on the world server: while the window is opened there, a press only says so.
    List<Ref<Button>> WorldDisableButtons;
    Ref<SceneObject> Shade; // darkens a full window that lies below this one; hidden while only the field is below

    enum_UICon _enum_UICon{}; // written by the manager when it registers the window

    virtual void InitUI(); // fits the window to its layer
    virtual void Open();
    virtual void OpenSound();
    virtual void MainBG(); // stretches the background of a full window over the whole screen
    virtual void Close();
    virtual void ClickListItem(const Ref<SceneObject>& /*listItem*/) {}
    // Fills one row of a list that reuses its rows. listArr: the entry that the row shows, which can lie past the end
    // of the data. bData: the row showed another entry before or was hidden; otherwise it shows the same one and only
    // has to be brought up to date. type: which list of the window it is.
    virtual void SetListItem(int /*listArr*/, const Ref<ListItem>& /*listItem*/, bool /*bData*/, int /*type*/) {}
    // The player has scrolled to the end of a list that reuses its rows. A page of entries that never came can be asked
    // for again here.
    virtual void ListEndReached(int /*type*/) {}

    // How each window appears and disappears, also an older one and an older question. An object that has gone out of
    // view is inactive at once, since many ask for that.
    static void ComeIntoView(SceneObject& window);
    static void GoOutOfView(SceneObject& window);

    void ClosesByBackKey(); // from now on, the back key closes this window before those that were opened earlier
    void HandleWorldBlockButtons(); // blocks the WorldDisableButtons, or lets them work again
    void Play_Sound(const std::string& SoundName);

private:
    struct WorldButton {
        Ref<Button> Pressed;
        Handlers<> Usual; // what a press does elsewhere
    };
    List<WorldButton> _DisabledOriginEvents; // the WorldDisableButtons that are blocked now
};
