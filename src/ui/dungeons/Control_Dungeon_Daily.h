// The daily dungeons, and the details of one of them.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Control_Dungeon_Daily_Info;
class Image;
class ItemIcon_New;
class Text;
class _TextData_DailyDungeon;

// The floors of the daily dungeon.
enum class Dungeon_Daily_Floor : int32_t { Floor_1 = 1, Floor_2 = 2, Floor_3 = 3 };

class ListItem_DailyDungeon : public Component {
public:
    void Setting(const _TextData_DailyDungeon& floor, int entries); // entries: how many are left today
    void OnClickDetailInfo();

    int iDungeonIndex = 0, iDungeonEntranceCnt = 0; // the dungeon, and how many entries are left today
    Ref<Image> Image_Dungeon;
    Ref<Text> Text_Dungeon, Text_EntranceCnt, Text_TimeLimit;
    Ref<SceneObject> Block; // covers a dungeon that can't be entered any more today
    List<Ref<Image>> list_ItemIcons;

    ListItem_DailyDungeon() : Component(Steps::None) {}
};

class Control_Dungeon_Daily : public UICon {
public:
    void Open() override;
    void Setting(); // lists the dungeons with the entries that the server has told last
    void OnClickDetail(int iDungeonIndex, int iEntranceCnt);
    void Close() override;

    List<Ref<ListItem_DailyDungeon>> List_DailyDungeon;
    Ref<Control_Dungeon_Daily_Info> control_Dungeon_Daily_Info;
};

class Control_Dungeon_Daily_Info : public UICon {
public:
    using UICon::Open;
    void Open(int iDgIndex, int iEntranceCnt); // the dungeon, and how many entries are left today
    void Close() override;
    void OnClickFloor(int iFloor); // iFloor counts from 1
    void OnClickReward();          // lists all rewards of the floor
    void OnClickDungeon();         // enters the dungeon

    int iDungeonIndex = 0, iDungeonEntranceCnt = 1; // as in Open
    Dungeon_Daily_Floor My_Dungeon_Floor = Dungeon_Daily_Floor::Floor_1;
    List<int> iDungeonDropIndexs; // the items that the floor can bring
    List<Ref<SceneObject>> TabObjects;
    Ref<Image> Image_Back, Image_Join;
    Ref<Text> Text_DungeonTitle, Text_RecommendedPower, Text_EntranceCnt, Text_ConsumeGoods;
    List<Ref<ItemIcon_New>> list_ItemIcons;

private:
    void ShowFloor(const _TextData_DailyDungeon& floor);
};
