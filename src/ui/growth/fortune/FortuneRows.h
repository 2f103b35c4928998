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

class ListItem_FortuneOption : public ListItem {
public:
    // iIndex: the row of the table, 0 for none; iListArr: the line.
    void SetListItem(int iIndex, int iListArr, int iSubTabIndex, bool bLock, bool bConfirmed);
    void LockOption();

    Ref<Text> _Text_Title, _Text_Stat, _Text_Lock; // the last while there is no option
    Ref<Image> _Button_Lock;
    Ref<SceneObject> _TextEffect;
    bool _bLock = false;

private:
    const _TextData_FortuneInfo* _Info = nullptr;
    int _iSubTabIndex = 0;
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
    void SetLineEffect(int iIndex, int iLineNum); // iIndex: an option's row; 0 darkens all lines
    void SetLineColor(int iIndex, int iLineNum);  // iIndex: the colour, from 0
    void ActiveEffReset();
    void ActiveEffCall(bool bOnOff, int iIndex); // the line's flash when an option is drawn
    void SetConfirmEffect();

    List<Ref<SceneObject>> _TopLineColorEff, _LeftLineColorEff, _RightLineColorEff, _LineActiveEffect;
    List<Ref<Text>> _LineName; // of the option that makes it glow
    Ref<SceneObject> _ConfirmEffect;

    FortuneEffectData() : Component(Steps::None) {}

protected:
    void Enabled() override { ActiveEffReset(); }
    void Disabled() override { ActiveEffReset(); }

private:
    const List<Ref<SceneObject>>* ColoursOf(int line) const;
};
