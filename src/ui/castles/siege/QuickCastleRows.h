// The rows of UICon_QuickCastle: castles to enter, towers, the armies of servers, and the beast in their battle.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
class _TextData_CastleInfo_New;
class _TextData_CastleWarpInfo;
struct WorldBossData;
struct WorldTeamData;

// A castle that the player can enter.
class ListItem_CastlAdmission : public ListItem {
public:
    void SetListItem(int iCastleIndex);
    void ClickAdmission();

    Ref<Image> _Image_CastleBg;
    Ref<Text> _Text_CastleName;

private:
    const _TextData_CastleInfo_New* _CastleInfo = nullptr;
};

// A tower: its life, the time until it is built again, and the time until the player can warp there.
class ListItem_CastleTop : public ListItem {
public:
    // iCastleTopIndex: its row in the table of warps, from 1; iTopHp: its life in hundredths of a percent
    void SetListItem(int iCastleIndex, int iCastleTopIndex, int iTopHp);
    void ClickTopWarp();

    Ref<Image> _Image_TopIcon, _Image_Hp, _Image_CoolTime, _Image_Regen;
    Ref<Text> _Text_TopName, _Text_TopHP, _Text_CoolTime, _Text_RegenTime;

private:
    void ShowWarpTime(int64_t left);
    void ShowRegenTime(int64_t left);

    const _TextData_CastleInfo_New* _CastleInfo = nullptr;
    const _TextData_CastleWarpInfo* _CastleWarpInfo = nullptr;
    int _iTopHp = 0;
    CountDown warp, regen;
};

// The army of a server, with the life of its tower.
class ListItem_WorldCastleTeam : public ListItem {
public:
    void SetListItem(const WorldTeamData& data, int iTeamNum); // iTeamNum: the server's number, from 0

    Ref<Text> _Text_Server, _Text_TeamName, _Text_State, _Text_MunpaMember, _Text_MercenaryMember, _Text_Hp;
    Ref<Text> Text_Own; // marks the player's own server
    Ref<Image> _Image_Hp;

protected:
    void Created() override;
};

// The beast in the battle of servers. It comes back some time after it was killed.
class ListItem_WorldCastleBoss : public ListItem {
public:
    void SetListItem(const WorldBossData& data);

    Ref<Image> _Image_BossHp;
    Ref<Text> _Text_BossName, _Text_Time, _Text_BossHp;

private:
    CountDown returning;
};
