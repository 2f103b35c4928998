// The small window beside the field that shows which clones hunt, and their life.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;

// One clone in the small window beside the field.
class QuickCloneButton : public Component {
public:
    void SetListItem(int iIndex); // hides the button if the player has no such clone
    void CloneQuickHPUpdate();
    void ClickCloneQuickSummon(); // says that clones can't be summoned from here yet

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
    void ClickCloneUIOpen(); // says that the window of the clones can't be opened from here yet

    List<Ref<QuickCloneButton>> _QuickCloneButtons;
    Ref<RectTransform> _RectTr;
    Ref<Text> _Text_InvenCnt;
};
