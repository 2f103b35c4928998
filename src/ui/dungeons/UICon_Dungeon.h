// The choice of a dungeon: main tabs, below them tabs for the kinds that the table lists there, and a panel for each
// kind, of which one is shown.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Control_Dungeon_Boss;
class Control_Dungeon_BossRaid;
class Control_Dungeon_Cooperate;
class Control_Dungeon_DPSDungeon;
class Control_Dungeon_Daily;
class Control_Dungeon_Event;
class Control_Dungeon_InfinityTower;
class Control_Dungeon_Lawnessless;
class Control_Dungeon_Party;
class Control_Dungeon_Special;
class Control_Dungeon_TransformSujib;
class Control_Dungeon_WaveDungeon;
class DungeonPanel;
class MunpaDungeonCon;
class Text;
class WorldHuntingDungeonCon;

class DungeonTab : public Component {
public:
    void SetActive(bool IsActive);

    Ref<Text> _TabNameText;
    Ref<SceneObject> _SelectedObejct;

    DungeonTab() : Component(Steps::None) {}
};

class UICon_Dungeon : public UICon {
public:
    void Open() override;
    void ClickMainTab(int tab); // enum_DungeonMainTab
    void ClickSubTab(int tab);  // by its place
    void UpdateUI();            // of the panel that is shown
    void GetDataResult();       // the server has told what is left today
    void AllOff();

    // The list that opens next shows the details of this dungeon at once; 0 for none.
    int OpenedFromDogamIdx = 0;

    // --- Its panels; one is shown at a time
    Ref<::Control_Dungeon_Special> Control_Dungeon_Special;
    Ref<Control_Dungeon_Boss> _Control_Dungeon_Boss;
    Ref<Control_Dungeon_Party> _Control_Dungeon_Party;
    Ref<Control_Dungeon_Daily> _Control_Dungeon_Daily;
    Ref<Control_Dungeon_Event> _Control_Dungeon_Event;
    Ref<Control_Dungeon_Cooperate> _Control_Dungeon_Cooperate;
    Ref<Control_Dungeon_Lawnessless> _Control_Dungeon_Lawnessless;
    Ref<Control_Dungeon_BossRaid> _Control_Dungeon_BossRaid;
    Ref<Control_Dungeon_DPSDungeon> _Control_Dungeon_DPS;
    Ref<Control_Dungeon_WaveDungeon> _Control_Dungeon_Wave;
    Ref<Control_Dungeon_TransformSujib> _Control_Dungeon_TransformSujib;
    Ref<::MunpaDungeonCon> MunpaDungeonCon, WorldMunpaDungeonCon;
    Ref<::WorldHuntingDungeonCon> WorldHuntingDungeonCon;
    Ref<::Control_Dungeon_InfinityTower> Control_Dungeon_InfinityTower;

    // --- Its tabs
    List<Ref<DungeonTab>> _MainTab;
    Ref<SceneObject> _SubTabCon;
    List<Ref<SceneObject>> _SubTab, _SubTabActive;
    List<Ref<Text>> _Text_SubTab;
    Ref<Text> _Text_Explanation; // when the times of the day begin anew
    enum_DungeonMainTab _MainTabType{};
    // What the tabs below stand for: kinds of dungeons (DungeonUITab), or the dungeons themselves.
    List<int> _List_SubTabType, huntingGrounds;

private:
    std::vector<std::pair<DungeonUITab, Ref<UICon>>> Panels() const;
    Ref<UICon> PanelOf(DungeonUITab kind) const;
    std::vector<Ref<DungeonPanel>> ShownLists() const;
    void ShowPanel(const Ref<UICon>& panel, bool tellsReset);
};
