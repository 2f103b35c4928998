// The parts of the fortune window: the options of a step, the pages, the completed sets, and the picture whose lines
// glow in the colours of the options.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Button;
class Image;
class RectTransform;
class Text;
class UICon_Fortune;
class _TextData_FortuneDestinyInfo;
class _TextData_FortuneInfo;
struct FortuneInfo;

class ListItem_FortuneOption : public ListItem {
public:
    void SetListItem(const FortuneInfo& option, int line); // line: the place of the option in its step, from 0
    void ShowNone();                                       // no option has been drawn yet
    void LockOption();                                     // asks the server to lock the option, or to unlock it

    Ref<Text> _Text_Title, _Text_Stat, _Text_Lock; // _Text_Lock: shown while there is no option
    Ref<Image> _Button_Lock;
    Ref<SceneObject> _TextEffect; // shown when the option has just been drawn
    bool _bLock = false;

private:
    const _TextData_FortuneInfo* _Info = nullptr; // the table row of the option; null while there is none
};

class ListItem_FortunePreset : public ListItem {
public:
    bool GetLock() const; // the player hasn't bought the page yet
    void SetLock(bool IsLock);
    void SetSelect(bool IsSelect); // IsSelect: this is the page that counts
    void ClickPresetButton();      // changes to the page, or buys it

    Ref<Text> _PresetIndexText;
    Ref<SceneObject> _LockImage, _SelectObject;
    int _PresetIndex = 0; // the number of the page, from 0

protected:
    void Created() override;
};

class ListItem_FortuneSetEff : public ListItem {
public:
    void SetListItem(int iIndex); // iIndex: the set's row in the table; 0 hides the line
    void SetEffectActive();       // lights the line in the colour of the set
    void AllSetEffectOff();

    Ref<Text> _Text_Title, _Text_Stat;
    Ref<SceneObject> _Tr_SetEff;

private:
    static constexpr int Colours = 3;
    List<Ref<SceneObject>> _Obj_SetEff;
    const _TextData_FortuneDestinyInfo* _Info = nullptr;
};

class FortuneEffectData : public Component {
public:
    // iLineNum: 0 the line at the top, 1 at the left, 2 at the right; each belongs to the option at this place.
    void DarkenLines();
    void SetLineEffect(int option, int iLineNum);  // colours the line by the type of this option of the table
    void ActiveEffReset();                         // ends the flashes of all lines
    void ActiveEffCall(bool bOnOff, int iLineNum); // the line flashes when an option is drawn
    void SetConfirmEffect();                       // the step was fixed

    List<Ref<SceneObject>> _TopLineColorEff, _LeftLineColorEff, _RightLineColorEff, _LineActiveEffect;
    List<Ref<Text>> _LineName; // the name of the option that belongs to the line
    Ref<SceneObject> _ConfirmEffect;

    FortuneEffectData() : Component(Steps::None) {}

protected:
    void Enabled() override { ActiveEffReset(); }
    void Disabled() override { ActiveEffReset(); }

private:
    void SetLineColor(int colour, int iLineNum); // colour: its place among FortuneLights
    void DarkenLine(int line);
    const List<Ref<SceneObject>>* ColoursOf(int line) const;
};
