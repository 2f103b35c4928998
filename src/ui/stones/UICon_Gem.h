// The gems: one page mounts them, the other joins four of a grade to a new one. Both share the list, its filters and
// the panel that describes a gem.
#pragma once

#include "protocol/Limits.h"
#include "ui/framework/UIConBase_Tab.h"

class Control_Gem_Synthesis;
class Control_UI;
class GemInfoCon;
class InfinitScroll;
class SynthesisFailReward;
struct GemData;
struct StatData;
struct stGemOption;

class UICon_Gem : public UIConBase_Tab {
public:
    static constexpr int MaxGems = Limits::Gems;
    enum MainTab { Mounting, Joining }; // also the order of their pages in the layout

    void Open() override;
    void Init() override;
    void Close() override;
    void SetMainTab(int tabNum) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void RefreshUI();
    void SetMaintabBadge(int maintabIdx, bool activeBadge);
    void UpdateContentPower();
    void MoveScrollToTop();
    void SetScroll(int count);
    Ref<Control_Gem_Synthesis> GetSynthesisCon() const; // null until the page is created

    // --- Filtering by stats (UICon_Gem_Stats.cpp)
    void RefreshFilterStatDatas(); // lists the stats of all gems, and ticks them
    bool IsValidStatData(const GemData& gemData) const;

    // --- What the mounted gems give (UICon_Gem_Stats.cpp)
    static int GetMaxCount(int gemPerCount); // how many boxes of gemPerCount gems there is room for
    static int GetEquipPageSet(int pageIdx); // the lowest grade on a full page, else 0
    static int GetSkillLvUp(int skillIdx);   // levels that the equipped gems add to a skill
    static std::string GetEquipStatStr(bool containEquipStat, bool containSetStat);

    List<Ref<Control_UI>> Controls; // by MainTab
    Ref<GemInfoCon> gemInfoCon;
    Ref<SynthesisFailReward> synthesisFailReward;
    Ref<InfinitScroll> infinitScroll;
    Ref<Text> Text_GemCount, Text_ContentPower;
    List<std::shared_ptr<StatData>> statDatas; // by stat

protected:
    void Created() override;
};
