// What lies in the window of fortunes: the options of a step, the pages, the sets that are complete, and the picture
// whose lines glow in the colours of the options.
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
    void SetListItem(const FortuneInfo& option, int line);
    void ShowNone(); // nothing is drawn yet
    void LockOption();

    Ref<Text> _Text_Title, _Text_Stat, _Text_Lock; // the last while there is no option
    Ref<Image> _Button_Lock;
    Ref<SceneObject> _TextEffect;
    bool _bLock = false;

private:
    const _TextData_FortuneInfo* _Info = nullptr; // none without an option
};

class ListItem_FortunePreset : public ListItem {
public:
    bool GetLock() const;
    void SetLock(bool IsLock);
    void SetSelect(bool IsSelect);
    void ClickPresetButton();

    Ref<Text> _PresetIndexText;
    Ref<SceneObject> _LockImage, _SelectObject;
    int _PresetIndex = 0;

protected:
    void Created() override;
};

class ListItem_FortuneSetEff : public ListItem {
public:
    void SetListItem(int iIndex);
    void SetEffectActive();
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
    void DarkenLines();
    void SetLineEffect(int option, int iLineNum); // the line glows in the colour of that option, which the table has
    void SetLineColor(int colour, int iLineNum);  // colours from 0
    void ActiveEffReset();
    void ActiveEffCall(bool bOnOff, int iLineNum); // the line's flash when an option is drawn
    void SetConfirmEffect();

    List<Ref<SceneObject>> _TopLineColorEff, _LeftLineColorEff, _RightLineColorEff, _LineActiveEffect;
    List<Ref<Text>> _LineName; // of the option that makes it glow
    Ref<SceneObject> _ConfirmEffect;

    FortuneEffectData() : Component(Steps::None) {}

protected:
    void Enabled() override { ActiveEffReset(); }
    void Disabled() override { ActiveEffReset(); }

private:
    void DarkenLine(int line);
    const List<Ref<SceneObject>>* ColoursOf(int line) const;
};
