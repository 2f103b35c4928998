// The page of the dungeon window with a hunting ground that several servers share.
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
    void ClickReward(); // lists the drops, or opens the ranking of the forsaken land
    void ClickCharge();
    void ClickGO();

    Ref<Image> _Image_Bg, _Image_Cost;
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
    void ShowTokens(); // how many the player has, and has earned today; empty until the server has told it
    void ShowConditions(const Row& row); // conditions that the player doesn't meet are red, and then he can't enter
    void ShowTimes(const Row& row);

    double nextEntry = 0; // real time in seconds; a second "yes" to the question before that time is ignored
};
