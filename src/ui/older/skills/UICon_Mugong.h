// The older window of the skills ("Mugong") that the character has learned, with a tab for each of three kinds.
// SkillUIContainer is an even older one, which also has those that he could learn.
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
    void Open() override; // closes the window if it is open already
    void Close() override;
    void ClickMainTap(int _Maintap); // _Maintap: a SkillColumn
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Select_ListItem(const Ref<SceneObject>& listItem); // listItem: null takes the mark away
    void UpdateInfo(bool NeedReSetListItem);                // NeedReSetListItem: other skills belong to the list now
    void BadGeUpdate(SkillNews what, int SkillIndex);       // updates the red dots of the skill's tab and row

    Ref<::InfinitScroll> InfinitScroll;
    Ref<MugongCon_SkillInfo> _MugongCon_SkillInfo;
    Ref<Text> Text_Title;
    List<Ref<Text>> Text_MainTap;
    List<Ref<SceneObject>> Text_MainTap_Badge;
    // The colours between which a gauge pulses. Their parts go up to 255, as ListItem_Skill::Need255 says.
    Color Color_Gauge_Nomar{247, 225, 111, 255}, Color_Gauge_Full{0, 255, 155, 255};
    float Smothss = 0.25f;       // seconds between steps
    float ColorLerpDuration = 1; // seconds from one colour to the other

    List<int> List_SkillIndex;             // the skills of the tab, in their order
    List<int> List_CheckedSkill;           // skills that the player has seen since the window opened
    int Selected_SkillID = 0, MainTap = 0; // the chosen skill, 0 for none; the tab

private:
    void ShowTabBadges();

    RowSelection<int> selection;
    bool _bIsInit = false;
};
