// The contest between the clans of all servers: the player's state, the best clan and the best player, and their
// rewards. It is a page of the window for castles.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class ItemIcon_New;
class Text;
class _TextData_WorldBangPaRewardInfo;

// A reward: an item, or a picture with a text.
class ListItem_WorldBangPa_Reward : public Component {
public:
    void SetListItem(const _TextData_WorldBangPaRewardInfo& rewards, int place);

    Ref<SceneObject> _Obj_ItemIcon_Parent, _Obj_ItmeImage_Parent;
    Ref<ItemIcon_New> _Obj_ItemIcon;
    Ref<Image> _Image_ItemImage;
    Ref<Text> _Text_ItemName;

    ListItem_WorldBangPa_Reward() : Component(Steps::None) {}
};

class ListItem_WorldBangPa_Ranking : public Component {
public:
    void SetListItem(const WorldBangPa_Ranking& who);

    Ref<Text> _Text_Rank, _Text_PlayerName, _Text_ServerName, _Text_BangPaName, _Text_Score;
    Ref<SceneObject> OwnGround;

    ListItem_WorldBangPa_Ranking() : Component(Steps::None) {}
};

class UICon_WorldBangPa_Ranking : public UICon {
public:
    void Open() override;
    void ClickMainTab(int tab);
    using UICon::SetListItem;
    void SetListItem(std::span<const WorldBangPa_Ranking> info);

    List<Ref<Text>> _Text_MainTab;
    List<Ref<SceneObject>> Img_selected; // marks for the selected tab
    List<Ref<ListItem_WorldBangPa_Ranking>> _ListItem_Rankng;
    Ref<SceneObject> _Obj_NoneList;
};

class UICon_WorldBangPa : public UICon {
public:
    void Open() override;
    void SetUI(const SP_WORLDBANGPA_OPEN& info);

    // --- Buttons
    void ClickEnter();
    void ClickCharge(); // uses an item that gives more time
    void ClickGradeCon();
    void ClickRanking();
    void ClickGuide();

    static std::string GetWorldBangPaGrade(int gradeID);

    Ref<Text> _Text_MyServer, _Text_MyName, _Text_MyGrade, _Text_MyScore, _Text_MyRanking, _Text_MyRanking_Per;
    // Parts for the clan that killed the boss, and for the best player. The first list is hidden if there is none.
    List<Ref<SceneObject>> _List_HideObj_NoneList_BossKill, _List_HideObj_NoneList_RankPlayer;
    Ref<SceneObject> _Obj_NoneList_BossKill, _Obj_NoneList_RankPlayer;
    Ref<Text> _Text_BossKillBangPa_Server, _Text_BossKillBangPa_Name, _Text_RankPlayer_Server, _Text_RankPlayer_Name;
    Ref<Image> _Image_BossKillBangPa_Icon, Button_Charge, Button_Enter;
    List<Ref<ListItem_WorldBangPa_Reward>> _List_BossKill_BangPa_Reward, _List_Rank_Player_Reward;

    Ref<Text> _Text_BossAppear_Time, _Text_Basic_Time, _Text_Charge_Time, _Text_ChargeItem_Count, Text_ChargeItem_Name;
    Ref<Image> _Image_ChargeItem;
    Ref<UICon> _Obj_GradeCon;
    Ref<UICon_WorldBangPa_Ranking> _Obj_RankingCon;

private:
    void SetTimeInfo(const SP_WORLDBANGPA_OPEN& info);
    void SetInfoCon(const SP_WORLDBANGPA_OPEN& info);
    void SetBest(const WorldBangPa_CurStatus& status);
    void ShowShare(int rank, int players); // the player's rank as a part of all ranks, in percent

    CountDown untilBoss;
};
