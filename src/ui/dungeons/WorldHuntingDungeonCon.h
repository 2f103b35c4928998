// A hunting ground that several servers share, in the choice of a dungeon.
#pragma once

#include "engine/Containers.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;
class _TextData_SpecialDungeonInfo;

class WorldHuntingDungeonCon : public UICon {
public:
    using UICon::Open;
    void Open(int iDungeonIndex);
    void OpenSound() override {}
    void UpdateUI();
    void ShowTokens(int coin, int held, int earnedToday); // as the server has told
    void ClickReward();                                   // what it drops, or the ranking of the forsaken land
    void ClickCharge();
    void ClickGO();

    Ref<Image> _Image_Bg, _Image_Cost, Button_Go;
    Ref<Text> _Text_DungeonName, _Text_LevelLimit, _Text_PowerLimit, _Text_Explan, _Text_Cost, _Text_Lock, _Text_Dow;
    Ref<Text> _Text_BaseTime, _Text_ChargeTime, _Text_Reward, _Text_Tokens;
    Ref<SceneObject> _LockCon, _TimeCon, _Obj_Charge;
    List<Ref<ItemIcon_New>> _ListItem_Reward;
    int _iDungeonIndex = 0;
    DungeonCharge Charge;

private:
    using Row = _TextData_SpecialDungeonInfo;
    void Enter();
    void ShowRewards();
    void ShowConditions(const Row& row); // red where the player doesn't meet them, and then there is no entry
    void ShowTimes(const Row& row);

    double nextEntry = 0; // in real time: a second answer right behind the first is dropped
};
