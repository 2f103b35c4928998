// The older window of dungeons: three tabs and that of the events list them with their days and the time that is left,
// the last one has the training cave. A press on a dungeon shows what falls there, another one opens its details, which
// are those of the newer window.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/dungeons/TrainingCave.h"

class EffectMaskSetting;
class ItemIcon;
class RectTransform;
class _TextData_SpecialDungeonInfo;

// A dungeon of the list.
class ListItem_OlderDungeon : public Component {
public:
    void Show(const _TextData_SpecialDungeonInfo& dungeon, uint32_t end); // of its time today; 0 none is left
    void ClickDungeon();

    Ref<RectTransform> BackImage;
    Ref<Image> Image_Dungeon;
    Ref<Text> Text_Name, Text_Days, Text_RemainT;
    int DungeonIndex = 0;
    std::string Closed; // why nobody can go there now; empty while it is open

    ListItem_OlderDungeon() : Component(Steps::None) {}
};

class SpecialDungeonContainer : public Component {
public:
    void Open(int tab);
    void Choose(ListItem_OlderDungeon& row);
    static std::string DungeonUseDow(const _TextData_SpecialDungeonInfo& row); // "월/수/금/"
    static List<const _TextData_SpecialDungeonInfo*> Dungeons();               // of all tabs, in their order

    List<Ref<ListItem_OlderDungeon>> ListItem_SpecialDungeon;
    Ref<EffectMaskSetting> SelectGlow;
    Dictionary<int, uint32_t> dic_SD_RemainT_Sec; // when their time ends today, by dungeon
    int CurTab = -1, Chosen = 0;                  // the tab of the window, -1 before the first; a dungeon

    SpecialDungeonContainer() : Component(Steps::None) {}
};

// What falls in a dungeon.
class ListItem_DungeonDropItem : public Component {
public:
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name;

    ListItem_DungeonDropItem() : Component(Steps::None) {}
};

class DropItemContainer : public Component {
public:
    void Open(const List<int>& lists); // of all floors
    void Close();

    List<Ref<::ListItem_DungeonDropItem>> ListItem_DungeonDropItem;

    DropItemContainer() : Component(Steps::None) {}
};

class DungeonUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickTab(int tab); // from 0: special dungeons, bosses, contests, the cave, events
    void GetDataResult(const Dictionary<int, uint32_t>& ends); // by dungeon
    void ReceiveTimes();                                       // the server has told how much time is left today

    Ref<SceneObject> TitleContainer; // has the bar with the money while the window is open
    List<Ref<SceneObject>> Image_TabActive;
    Ref<SceneObject> Button_Tab_EventDungeon;
    Ref<::SpecialDungeonContainer> SpecialDungeonContainer;
    Ref<::DropItemContainer> DropItemContainer;
    Ref<SceneObject> DungeonContents; // of the tabs beside the cave
    Ref<TrainingCaveCon> traningCaveCon;
    bool bUpdateData = true; // until the first opening, which leaves the tabs as the layout has them

    DungeonUIContainer() : Component(Steps::None) {}

protected:
    void Disabled() override;
};
