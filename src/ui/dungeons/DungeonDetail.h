// The base of the windows with a dungeon's details: tabs for its floors, and for the chosen floor its conditions, price
// and rewards, and the button that enters it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;
enum class enum_CostType : int32_t;

class DungeonSubTab : public Component {
public:
    void ClickFloor(); // calls OnClick
    void SetActive(bool IsActive);

    Ref<Text> Text_SubTab;
    Ref<SceneObject> _SelectObject;
    int iFloor = 0; // the floor for which the tab stands
    std::function<void(const Ref<DungeonSubTab>& tab)> OnClick;

    DungeonSubTab() : Component(Steps::None) {}
};

class DungeonDetail : public UICon {
public:
    void Close() override;
    virtual void ClickFloor(const Ref<::DungeonSubTab>& tab) = 0;
    virtual void Renew();           // shows the chosen floor anew, as the player or the time that is left has changed
    virtual void ClickRewardList(); // lists everything that the floor can drop
    virtual void ClickGO();         // enters the floor, if the player may enter a dungeon now

    List<Ref<::DungeonSubTab>> DungeonSubTab; // the first tab is copied when more are needed
    List<Ref<::ItemIcon_New>> ItemIcon_New;
    Ref<Text> Text_DungeonTitle, Text_DungeonTitle_Floor;
    Ref<Text> Text_NeedMyongHoTitle, Text_NeedMyongHo, Text_NowMyongHoTitle, Text_NowMyongHo; // levels
    Ref<Text> Text_Weapon; // names the boss that drops a weapon for the player's class
    Ref<Text> Text_BaseTimeT, Text_BaseTime, Text_ChargeTimeT, Text_ChargeTime;
    Ref<Image> Button_Go, Icon_CostType;
    Ref<Text> Text_Cost;
    Ref<SceneObject> _Obj_Rewards, _Obj_DropList;      // the area with the rewards, and the button that lists all drops
    int OpenDID = 0, ClickedFloor = 0, DropListID = 0; // the dungeon, the chosen floor, and what that can drop

protected:
    void Created() override;
    void OpenWith(int dungeon, const std::string& title);
    // Each tab calls ClickFloor, unless `fill` gives it another OnClick.
    void ShowTabs(int count, const std::function<void(int i, ::DungeonSubTab& tab)>& fill);
    void ChooseFirstTab();
    void MarkTab(const Ref<::DungeonSubTab>& tab);

    // --- What the window shows of a floor
    struct Conditions {
        int Level;
        enum_CostType CostType;
        int Cost;
        bool IsOpen = true;
    };
    // Shows the player's level and the price, in red if he lacks something, and lights the button if he can enter.
    void ShowConditions(const Conditions& needed);
    bool ShowCost(enum_CostType costType, int cost); // returns whether the player can pay
    // Shows the items of mainDropList on the icons. dropList: everything that the floor can drop. 0: there is none.
    void ShowDrops(int mainDropList, int dropList, const List<Ref<::ItemIcon_New>>& icons);

    void EnterIfPossible(); // tells the player if he can't enter any dungeon now
    virtual void Enter();   // asks the server
    static void PlayConfirm();

private:
    void NameBossOf(const List<int>& items);
};
