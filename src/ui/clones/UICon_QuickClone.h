// The small window beside the field: who of the own clones hunts, and how it is doing.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;

// One clone in the small window beside the field.
class QuickCloneButton : public Component {
public:
    void SetListItem(int iIndex); // hidden while there is no such clone
    void CloneQuickHPUpdate();
    void ClickCloneQuickSummon(); // tells that it isn't possible here yet

    Ref<Image> _Image_ClonePosition, _Image_CloneSummon, _Image_HP;
    Ref<Text> _Text_Name, _Text_PresetNumber, _Text_HP, _Text_Time, _Text_State;
    int _iCloneIndex = -1;
    RunningRoutine _SummonTimeCo;

private:
    Routine SummonTime(uint32_t until);
    void ShowState();
};

class UICon_QuickClone : public UICon {
public:
    void Open() override;
    void QuickMenuSetting();
    void QuickAllHPUpdate();
    void ClickCloneUIOpen(); // the same

    List<Ref<QuickCloneButton>> _QuickCloneButtons;
    Ref<RectTransform> _RectTr;
    Ref<Text> _Text_InvenCnt;
};
