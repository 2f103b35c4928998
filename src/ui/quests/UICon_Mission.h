// The window of missions and achievements.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/quests/MissionClaims.h"

#include <span>

class Image;
class MissionCon_Achievement;
class MissionCon_Mission;
class MissionList;
class Text;

// The tabs of the window.
enum class UICon_Mission_enum_MainTab : int32_t { DayMission = 0, WeekMission = 1, MonthMission = 2, Character = 3 };

class UICon_Mission : public UICon, public MissionClaims {
public:
    // The reward of a mission that the server has given without being asked.
    struct Struct_RewardData {
        int _iIndex;
        bool _bResult;
        int _iNextIndex; // the next mission of its chain; 0: none
    };

    void Open() override;
    void ClickMainTab(UICon_Mission_enum_MainTab tab);
    void ClickMainTab(int tab) { ClickMainTab(static_cast<UICon_Mission_enum_MainTab>(tab)); }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BadgeUpdate();
    bool Check_Has_Reward() const { return IsAnyClaimable(); }
    void Set_AllRewardButton();
    void UpdateUI();                 // missions have changed
    void UpdateUI(int MissionIndex); // this mission has made progress

    // The rewards that the server has given come in parts. bNext is false for the last one.
    void RewardAll_Result(std::span<const int> iIndex, std::span<const int> iResult, std::span<const int> iNextIndex,
                          bool bNext);
    void RewardAll_Result_Process(const Dictionary<int, Struct_RewardData>& Data);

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
    Dictionary<int, Struct_RewardData> _Dic_RewardDataSet;
};
