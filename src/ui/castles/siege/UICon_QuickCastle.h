// A small window that takes the player into a battle for a castle, and from one tower to another.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ListItem_CastlAdmission;
class ListItem_WorldCastleBoss;
class ListItem_WorldCastleTeam;
class RectTransform;
class Text;

class UICon_QuickCastle : public UICon {
public:
    void Open() override { Open(0); }
    void Open(int castle); // whose battle to enter; 0: that of the castle whose times the main screen counts down
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickMainTab(int iTab); // iTab: the castles to enter, or the battle

    // --- Called when the server has sent this, and CastleState has taken it
    void SetCastleInfoData(const SP_TAVRIN_CASTLE_BATTLEMAP& receive);
    void SetTopHpData();        // the life of the towers
    void UpdateWorldTeamData(); // the armies of the servers
    void CastleTimeUpdate();    // when the battle begins and ends

    List<Ref<ListItem_CastlAdmission>> _ListItem_CastlAdmissions;
    List<Ref<SceneObject>> _MainTabCon;
    List<Ref<Text>> _Text_MainTab;
    List<Ref<Image>> _Image_Select;
    Ref<SceneObject> _CastleListCon, _TopListCon, _TeamListCon, _WorldBossCon;
    Ref<InfinitScroll> _ScrollTopList;
    Ref<Text> _Text_Time;
    Ref<RectTransform> Ground;
    List<Ref<ListItem_WorldCastleTeam>> _ListItem_WorldCastleTeam;
    Ref<ListItem_WorldCastleBoss> _ListItem_WorlCastleBoss;

    int _iCastleIndex = 0; // the castle whose battle the window shows; inside a battle, always that one

private:
    void GiveRoomFor(int tab);
    void ListTowers();

    int _iCastleWarpCount = 0;
    bool _bWorldTabFist = false; // the server was asked for the armies; their list stays hidden until the answer
    CountDown remaining;
};
