// The older window of skills: those that the character has learned, a tab for each of three kinds.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class MugongCon_SkillInfo;
class Text;
enum class SkillNews : int32_t;

class UICon_Mugong : public UICon {
public:
    void Open() override; // a second time closes it
    void Close() override;
    void ClickMainTap(int _Maintap);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Select_ListItem(const Ref<SceneObject>& listItem); // none takes the mark away
    void UpdateInfo(bool NeedReSetListItem);
    void BadGeUpdate(SkillNews what, int SkillIndex); // the dots of its tab and its row

    Ref<::InfinitScroll> InfinitScroll;
    Ref<MugongCon_SkillInfo> _MugongCon_SkillInfo;
    Ref<Text> Text_Title;
    List<Ref<Text>> Text_MainTap;
    List<Ref<SceneObject>> Text_MainTap_Badge;
    // The pulse of a gauge. Its colours go to 255; ListItem_Skill::Need255 says so.
    Color Color_Gauge_Nomar{247, 225, 111, 255}, Color_Gauge_Full{0, 255, 155, 255};
    float Smothss = 0.25f, ColorLerpDuration = 1; // seconds from step to step, and from one colour to the other

    List<int> List_SkillIndex, List_CheckedSkill; // as the tab lists them; seen since it was opened
    int Selected_SkillID = 0, MainTap = 0;

private:
    void ShowTabBadges();

    RowSelection<int> selection;
    bool _bIsInit = false;
};
