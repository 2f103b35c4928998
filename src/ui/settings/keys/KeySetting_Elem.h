// One shortcut with the key that it has: as a label on the picture of the main screen, or as a row of the list.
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
    int16_t SavedKeyCode() const { return _keyInfo.keyCode; } // the table's
    void InitCurKeyCode() { SetCurKeyCode(SavedKeyCode()); }
    void OnListenKeyButtonClicked();

    SHORTCUT_KEY ShortcutKey;
    std::string KeyDescStr, KeyStr; // what it is for; the key's name
    Ref<Text> _curKeyText;
    Ref<Button> _listenKeyButton;

    // The name of a key as the table has it, else as it is written on the key.
    static std::string NameOf(int16_t keyCode);

    KeySetting_Elem();

protected:
    virtual void OnKeycodeSet(int16_t /*keyCode*/) {}

    Ref<UICon_KeySetting> _owner;
    ShortcutKeyInfo _keyInfo;
    int16_t _curKeyCode = 0;
};

class GUI_KeySetting_Elem : public KeySetting_Elem {
public:
    SHORTCUT_KEY _targetShortcut; // KEY_COUNT until it is set
    Ref<class Image> Image_;      // the button behind the label; may be missing
    Color DisableColor{0.35f, 0.35f, 0.35f, 1};

    void AdjustFontSize(); // long names are written smaller

    GUI_KeySetting_Elem();

protected:
    void OnKeycodeSet(int16_t keyCode) override;

private:
    void SetImageColor(int16_t keyCode);
    std::optional<Color> EnableColor;
    std::optional<float> initFontSize;
};

// On a tile of the menu: says the key of a shortcut that has its label elsewhere.
class MenuKey : public KeySetting_Elem {
public:
    SHORTCUT_KEY Shortcut{};

protected:
    void OnKeycodeSet(int16_t keyCode) override;
};

class List_KeySetting_Elem : public KeySetting_Elem {
public:
    Ref<Text> _keyDesc;
    Ref<Button> _initButton;

    void Init(const Ref<UICon_KeySetting>& owner, const ShortcutKeyInfo& keyInfo) override;
    void OnInitButtonClicked(); // back to the table's key
    void OnConfirmRecieve(bool confirm);

    // Another row than the own one that has the key; null for none.
    static const List_KeySetting_Elem* OtherWith(const List<Ref<List_KeySetting_Elem>>& rows, int own, int16_t keyCode);

protected:
    void OnKeycodeSet(int16_t keyCode) override;
};

// A line of the list.
class List_KeySetting_Parent : public Component {
public:
    Ref<List_KeySetting_Elem> LeftChild, RightChild;
    List_KeySetting_Parent() : Component(Steps::None) {}
};

// Puts labels where their shortcuts say, and names those that are set wrongly. Nothing to do once it is filled.
void SetupKeyLabels(const Ref<SceneObject>& parent, List<Ref<GUI_KeySetting_Elem>>& labels,
                    List<Ref<GUI_KeySetting_Elem>>& wrong);
