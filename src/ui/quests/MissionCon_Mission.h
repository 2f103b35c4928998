// A page with the daily, weekly and monthly missions and the groups of achievements. The windows of quests and of
// missions both have it.
// Rows of this page claim single rewards. The windows' own buttons take all of them: that of UICon_Quest with one
// request (Click_RewardAll), that of UICon_Mission one after the other, as MissionClaims does it. The page can do that,
// too, but no layout has a button for it.
#pragma once

#include "ui/quests/MissionClaims.h"
#include "ui/quests/MissionList.h"

class Image;
class Text;

// The tabs of the page.
enum class MissionCon_Mission_enum_MainTab : int32_t {
    DayMission = 0,
    WeekMission = 1,
    MonthMission = 2,
    GrowUp = 3,
    Battle = 4,
    Exception = 5,
    Bangpa = 6,
    All = 7
};

class MissionCon_Mission : public MissionList, public MissionClaims {
public:
    void Open(enum_Achievement_Type type, enum_InnerType group) override;
    void Close();
    void ClickMainTab(MissionCon_Mission_enum_MainTab tab);
    void ClickMainTab(int tab) { ClickMainTab(static_cast<MissionCon_Mission_enum_MainTab>(tab)); }
    // The tab that lists such a mission.
    static MissionCon_Mission_enum_MainTab TabOf(enum_Achievement_Type type, enum_InnerType group);
    void UpdateAfterReward() override;
    void Set_AllRewardButton() override;

    Ref<Image> _Image_Get_All_Reward;
    Ref<SceneObject> _BotCon;      // hidden while the list is empty
    Ref<SceneObject> _Image_Block; // covers the page while it takes rewards one after the other
    Ref<InfinitScroll> _infinitScroll_Mission;
    List<Ref<Text>> _Text_MainTab;
    List<Ref<SceneObject>> _Img_MainTabSelected;

protected:
    const Ref<InfinitScroll>& Rows() const override { return _infinitScroll_Mission; }
    void ShowIsEmpty(bool isEmpty) override;

    Component& Window() override { return *this; }
    Ref<SceneObject> Cover() const override { return _Image_Block; }
    bool HasClaim() const override { return Check_Has_Reward(); }
    std::string NameOf(const std::string& mission) const override { return "◈ " + mission; }
    void Drop(int mission) override { On_Reward_process(mission, 0); }
    void Renew() override { UpdateAfterReward(); }
    void RenewButton() override { Set_AllRewardButton(); }
};
