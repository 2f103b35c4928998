// The window of missions and achievements.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/quests/MissionClaims.h"

class Image;
class MissionCon_Achievement;
class MissionCon_Mission;
class MissionList;
class Text;

// The tabs of the window.
enum class UICon_Mission_enum_MainTab : int32_t { DayMission = 0, WeekMission = 1, MonthMission = 2, Character = 3 };

class UICon_Mission : public UICon, public MissionClaims {
public:
    void Open() override;
    void ClickMainTab(UICon_Mission_enum_MainTab tab);
    void ClickMainTab(int tab) { ClickMainTab(static_cast<UICon_Mission_enum_MainTab>(tab)); }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BadgeUpdate();
    bool Check_Has_Reward() const { return IsAnyClaimable(); }
    void Set_AllRewardButton();
    void UpdateUI();                 // missions have changed
    void UpdateUI(int MissionIndex); // this mission has made progress

    bool TestsWithoutServer() const override; // also if only its page says so

    Ref<MissionCon_Mission> _MissionCon_Mission;
    Ref<MissionCon_Achievement> _MissionCon_Achievement;
    List<Ref<Text>> _Text_MainTab;
    List<Ref<SceneObject>> _Img_MainTabSelected, _ObjArr_Badge_MainTab;
    Ref<Image> _Image_Get_All_Reward, _Image_Block;

protected:
    Component& Window() override { return *this; }
    Ref<SceneObject> Cover() const override;
    std::string NameOf(const std::string& mission) const override { return mission; }
    void Drop(int mission) override;
    void Renew() override;
    void RenewButton() override { Set_AllRewardButton(); }

private:
    // calls update for the visible page, then updates dots and buttons
    void UpdatePanes(const std::function<void(MissionList& pane)>& update);
};
