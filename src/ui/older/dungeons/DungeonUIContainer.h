// The older window of dungeons. Four of its tabs list dungeons with their days and the time that is left, another one
// holds the training cave. The first press on a dungeon shows what monsters drop there, the second one opens the newer
// window with its details.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/dungeons/TrainingCave.h"

class EffectMaskSetting;
class ItemIcon;
class RectTransform;
class _TextData_SpecialDungeonInfo;

enum class OlderDungeonTab : int32_t { None = -1, Special, Bosses, Contests, Cave, Events };

// A dungeon of the list.
class ListItem_OlderDungeon : public Component {
public:
    void Show(const _TextData_SpecialDungeonInfo& dungeon, uint32_t seconds); // seconds: the player's time for today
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
    void Open(OlderDungeonTab tab);          // lists the dungeons of that tab
    void Choose(ListItem_OlderDungeon& row); // the first press shows the drops, the second one the details
    // the days on which it is open, such as "월/수/금/"
    static std::string DungeonUseDow(const _TextData_SpecialDungeonInfo& row);
    static List<const _TextData_SpecialDungeonInfo*> Dungeons(); // the first floor of each dungeon, for all tabs

    List<Ref<ListItem_OlderDungeon>> ListItem_SpecialDungeon;
    Ref<EffectMaskSetting> SelectGlow;
    Dictionary<int, uint32_t> dic_SD_RemainT_Sec;   // by dungeon, how long the player can still be there today
    OlderDungeonTab CurTab = OlderDungeonTab::None; // the tab of the window; None before the first one is chosen
    int Chosen = 0;                                 // the chosen dungeon; 0: none

    SpecialDungeonContainer() : Component(Steps::None) {}
};

// An item that monsters drop in the dungeon.
class ListItem_DungeonDropItem : public Component {
public:
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name;

    ListItem_DungeonDropItem() : Component(Steps::None) {}
};

class DropItemContainer : public Component {
public:
    void Open(const List<int>& lists); // lists: the drop lists of all floors
    void Close();

    List<Ref<::ListItem_DungeonDropItem>> ListItem_DungeonDropItem;

    DropItemContainer() : Component(Steps::None) {}
};

class DungeonUIContainer : public Component {
public:
    void Open();
    void Close();
    void ClickTab(OlderDungeonTab tab);
    // Lists the dungeons anew. seconds: by dungeon, how long the player can still be there today
    void GetDataResult(const Dictionary<int, uint32_t>& seconds);
    void ReceiveTimes(); // the server has told how much time is left today

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    List<Ref<SceneObject>> Image_TabActive;
    Ref<SceneObject> Button_Tab_EventDungeon;
    Ref<::SpecialDungeonContainer> SpecialDungeonContainer;
    Ref<::DropItemContainer> DropItemContainer;
    Ref<SceneObject> DungeonContents; // what all tabs except the training cave show
    Ref<TrainingCaveCon> traningCaveCon;
    // Whether the next opening keeps the tab instead of choosing the first one: at first, when there is none before the
    // server has answered, and after dungeons have opened, so that the player finds them where he has looked for them.
    bool bUpdateData = true;

    DungeonUIContainer() : Component(Steps::None) {}

protected:
    void Disabled() override;
};
