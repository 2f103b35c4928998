// Lets the player choose the keys of the shortcuts: on a picture of the main screen, and as a list.
#pragma once

#include "engine/Callback.h"
#include "engine/Math.h"
#include "game/player/Shortcuts.h"
#include "ui/framework/UICon.h"

class CanvasGroup;
class GUI_KeySetting_Elem;
class List_KeySetting_Elem;
class List_KeySetting_Parent;
class ListenKeyUICon;
class RectTransform;

class UICon_KeySetting : public UICon {
public:
    void Open() override;
    void Close() override;
    enum MainTab { Picture, KeyList };
    void ClickMainTab(int tab);
    void OnKeySettingInitButtonClicked();   // gives all shortcuts the keys of the table
    void OnKeySettingRevertButtonClicked(); // gives all shortcuts the keys that were saved last
    void OnKeySettingSaveButtonClicked();

    void OpenListenKeyUICon(int shortcutIdx, Callback<void(int16_t)> action);
    // Gives this key to the shortcut, and takes it away from all others.
    void OnKeyCodeChanged(int16_t newKeyCode, int shortcutIdx);
    // Whether another shortcut has this key. targetDescStr: becomes the description of that shortcut.
    bool IsOverlappedKeyCode(int curIdx, int16_t targetKeyCode, std::string& targetDescStr) const;
    void OnExitSaveConfirm(bool confirm);

    Ref<SceneObject> KeySettingContent; // holds the lines of the list
    Ref<SceneObject> HeaderTemplate;
    Ref<List_KeySetting_Parent> LineTemplate;
    Ref<class ListenKeyUICon> ListenKeyUICon_;
    Ref<Button> KeySettingInitButton, KeySettingRevertButton, KeySettingSaveButton;
    Ref<RectTransform> GUICon, ListCon, ButtonCon, ButtonBG, ButtonTopBG;
    List<Ref<SceneObject>> MainTab_Selecteds;

protected:
    void Created() override;

private:
    static constexpr float TWEEN_TIME = 0.5f;

    void BuildList();
    void UpdateCachedShortcutKeys();
    void UpdateElems();
    void CheckButtonsInteractable();
    bool canSave() const; // the player has changed keys since they were saved
    void InitKeySettingHeader(const Ref<SceneObject>& header, const std::string& translateKey);
    // The rectangle stays where it is.
    static void SetAnchorsWithPreservedShape(const Ref<RectTransform>& rectangle, Vector2 newAnchorMin,
                                             Vector2 newAnchorMax);
    void ShowTab(int tab, bool immediate); // immediate: false fades the parts in
    void MoveButtons(Vector2 offsetMin, Vector2 offsetMax, bool immediate);

    List<Ref<GUI_KeySetting_Elem>> GUI_Elems; // by shortcut, like the next
    List<Ref<List_KeySetting_Elem>> List_Elems;
    decltype(Shortcuts::ShortCutKeys) shortcutKeys; // the saved keys
    bool tweenLock = false;                         // the tabs are changing places
    int curTab = -1;
    Ref<CanvasGroup> ListConCavansGroup;
    Vector2 ButtonConInitAnchorMin, ButtonConInitOffsetMin, ButtonConInitOffsetMax;
};
