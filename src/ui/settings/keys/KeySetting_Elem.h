// A shortcut with its key: a label on the picture of the main screen, or a row of the list.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "tables/TextData_ShortcutInfo.h"

class Button;
class Image;
class Text;
class UICon_KeySetting;
enum class SHORTCUT_KEY : int32_t;

class KeySetting_Elem : public Component {
public:
    using ShortcutKeyInfo = TextData_ShortcutInfo::ShortcutKeyInfo;

    virtual void Init(const Ref<UICon_KeySetting>& owner, const ShortcutKeyInfo& keyInfo);
    int16_t CurKeyCode() const { return _curKeyCode; } // 0: none
    void SetCurKeyCode(int16_t keyCode);
    int16_t SavedKeyCode() const { return _keyInfo.keyCode; } // the table's key for the shortcut, not the player's
    void InitCurKeyCode() { SetCurKeyCode(SavedKeyCode()); }
    void OnListenKeyButtonClicked();

    SHORTCUT_KEY ShortcutKey;
    std::string KeyDescStr, KeyStr; // what the shortcut does; the name of its key
    Ref<Text> _curKeyText;
    Ref<Button> _listenKeyButton;

    // The key's name in the table, or otherwise what is printed on the key.
    static std::string NameOf(int16_t keyCode);
    static std::string NameFor(SHORTCUT_KEY shortcut); // that of the player's key; empty when he has none for it

    KeySetting_Elem();

protected:
    virtual void OnKeycodeSet(int16_t /*keyCode*/) {}

    Ref<UICon_KeySetting> _owner;
    ShortcutKeyInfo _keyInfo;
    int16_t _curKeyCode = 0;
};

class GUI_KeySetting_Elem : public KeySetting_Elem {
public:
    SHORTCUT_KEY _targetShortcut; // what the layout says; KeyLabelsBelow writes it into ShortcutKey
    Ref<class Image> Image_;      // the button behind the label; can be null
    Color DisableColor{0.35f, 0.35f, 0.35f, 1};

    void AdjustFontSize(); // writes long names smaller

    GUI_KeySetting_Elem();

protected:
    void OnKeycodeSet(int16_t keyCode) override;

private:
    void SetImageColor(int16_t keyCode);
    std::optional<Color> EnableColor;
    std::optional<float> initFontSize;
};

// Shows on a tile of the menu the key of a shortcut whose label is elsewhere. The layout sets its ShortcutKey.
class MenuKey : public KeySetting_Elem {
protected:
    void OnKeycodeSet(int16_t keyCode) override;
};

class List_KeySetting_Elem : public KeySetting_Elem {
public:
    Ref<Text> _keyDesc;
    Ref<Button> _initButton;

    void Init(const Ref<UICon_KeySetting>& owner, const ShortcutKeyInfo& keyInfo) override;
    void OnInitButtonClicked(); // gives the shortcut the key of the table again
    void OnConfirmRecieve(bool confirm);

    // The row of another shortcut that has this key; null if there is none. own: the number of the row that asks.
    static const List_KeySetting_Elem* OtherWith(const List<Ref<List_KeySetting_Elem>>& rows, int own, int16_t keyCode);

protected:
    void OnKeycodeSet(int16_t keyCode) override;
};

// A line of the list, with two shortcuts.
class List_KeySetting_Parent : public Component {
public:
    Ref<List_KeySetting_Elem> LeftChild, RightChild;
    List_KeySetting_Parent() : Component(Steps::None) {}
};

// The labels below this object, each at the place of its shortcut; null where a shortcut has none.
List<Ref<GUI_KeySetting_Elem>> KeyLabelsBelow(const SceneObject& parent);
