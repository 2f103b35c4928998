// The base of the newer windows. Opening and closing one decides what happens to the rest of the screen: a full window
// closes the others, a small one joins the back key's stack, an inner one only shows itself.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class Button;
class ListItem;
enum class enum_SortingLayer : int32_t;
enum class enum_UICon : int32_t;
enum class enum_WindowType : int32_t;

class UICon : public Component {
public:
    // --- What the layout says of a window
    enum_WindowType WinType{};
    enum_SortingLayer SLayer{};
    int GroupIndex = 0; // small windows of one group replace each other; 0 none, and two mean something else:
    static constexpr int StaysOpen = 1000;      // when all windows are closed
    static constexpr int LeavesGoodsBar = 2000; // to the main screen; a full window takes it otherwise
    bool SavemodeOpen = false;                  // opens in the battery-save mode, too
    bool AsksNothing = false; // though it darkens what lies below, as a dialog does: Enter presses nothing in it
    List<Ref<Button>> WorldDisableButtons; // don't work on the world server
    Ref<SceneObject> Shade;                // darkens a window that fills the screen below; the field stays bright

    enum_UICon _enum_UICon{}; // written by the manager when it registers the window

    virtual void InitUI(); // fits it to its layer
    virtual void Open();
    virtual void OpenSound();
    virtual void MainBG(); // lets the ground of a full window cover the whole screen
    virtual void Close();
    virtual void ClickListItem(const Ref<SceneObject>& /*listItem*/) {}
    // Fills one row; recycling lists call it with the row's place in the data, which can lie past its end. With bData
    // it had another entry before, or was hidden; else it only has to be brought up to date. The type is that of the
    // list.
    virtual void SetListItem(int /*listArr*/, const Ref<ListItem>& /*listItem*/, bool /*bData*/, int /*type*/) {}
    // The player has come to the end of a recycling list, where a page that never came can be asked for again.
    virtual void ListEndReached(int /*type*/) {}

    void ClosesByBackKey(); // from now on, as the last that was opened
    // What lies over the window is left first, one panel at a time; false when there is none.
    bool LeavePanel();
    bool DarkensWindow() const; // an inner panel that asks something about its window
    void HandleWorldBlockButtons();
    void Play_Sound(const std::string& SoundName);

private:
    List<Handlers<>> _DisabledOriginEvents;
    Handlers<> _DisabledEvent;
};
