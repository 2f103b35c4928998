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
enum class UICon_Mission_enum_MainTab : int32_t;

class UICon_Mission : public UICon, public MissionClaims {
public:
    // What the server has paid by itself.
    struct Struct_RewardData {
        int _iIndex;
        bool _bResult;
        int _iNextIndex; // the next of its chain; 0 none
    };

    void Open() override;
    void Close() override;
    void ClickMainTab(UICon_Mission_enum_MainTab tab);
    void ClickMainTab(int tab) { ClickMainTab(static_cast<UICon_Mission_enum_MainTab>(tab)); }
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BadgeUpdate();
    bool Check_Has_Reward() const { return IsAnyClaimable(); }
    void Set_AllRewardButton();
    void UpdateUI();                 // missions have changed
    void UpdateUI(int MissionIndex); // one has come further

    // Comes in parts; the last one says so.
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
    bool HasClaim() const override { return Check_Has_Reward(); }
    std::string NameOf(const std::string& mission) const override { return mission; }
    void Drop(int mission) override;
    void Renew() override;
    void RenewButton() override { Set_AllRewardButton(); }

private:
    void UpdatePanes(const std::function<void(MissionList& pane)>& update); // those in sight, and what hangs on them
    Dictionary<int, Struct_RewardData> _Dic_RewardDataSet;
};
