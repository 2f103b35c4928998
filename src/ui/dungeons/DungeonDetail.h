// The base of the windows that tell of one dungeon: tabs for its floors, and for the chosen one what it asks, costs and
// brings, with the button that enters it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;

class DungeonSubTab : public Component {
public:
    void ClickFloor(); // tells its window
    void SetActive(bool IsActive);

    Ref<Text> Text_SubTab;
    Ref<SceneObject> _SelectObject;
    Ref<Image> Image_Lock, Image_Won; // where floors open one after another
    int iFloor = 0;                   // or the difficulty or page that it stands for
    std::function<void(const Ref<DungeonSubTab>& tab)> OnClick;

    DungeonSubTab() : Component(Steps::None) {}
};

class DungeonDetail : public UICon {
public:
    void Close() override;
    virtual void ClickFloor(const Ref<::DungeonSubTab>& tab) = 0;
    virtual void ClickRewardList(); // all that the floor can drop
    virtual void ClickGO();

    List<Ref<::DungeonSubTab>> DungeonSubTab; // the first is cloned for more
    List<Ref<::ItemIcon_New>> ItemIcon_New;
    Ref<Text> Text_DungeonTitle, Text_DungeonTitle_Floor;
    Ref<Text> Text_NeedMyongHoTitle, Text_NeedMyongHo, Text_NowMyongHoTitle, Text_NowMyongHo; // levels
    Ref<Text> Text_Record, Text_Gift;     // the time to beat, and what a floor brings once
    Ref<Text> Text_Rule;                  // what is different on a floor
    Ref<Text> Text_Weapon;                // which boss leaves which weapon for the player's class
    Ref<Text> Text_Power, Text_PowerNote; // for whom it is made, beside the own one; that its boss asks for more
    Ref<Text> Text_BaseTimeT, Text_BaseTime, Text_ChargeTimeT, Text_ChargeTime;
    Ref<Image> Button_Go, Icon_CostType;
    Ref<Text> Text_Cost;
    Ref<SceneObject> _Obj_Rewards, _Obj_DropList; // their area, and the button that lists all
    int OpenDID = 0, ClickedFloor = 0, DropListID = 0;

    static std::string PowerText(int recommended); // beside the own one

protected:
    void OpenWith(int dungeon, const std::string& title);
    void ShowTabs(int count, const std::function<void(int i, ::DungeonSubTab& tab)>& fill);
    void ChooseFirstTab();
    void MarkTab(const Ref<::DungeonSubTab>& tab);

    // --- Parts of a floor. What the player lacks is red, and the answer false.
    bool ShowLevel(int needed);
    void ShowPower(int recommended); // nobody is kept out for it; 0 none
    bool ShowCost(int costType, int cost);
    void ShowDrops(int mainDropList, int dropList, const List<Ref<::ItemIcon_New>>& icons);
    void LightGo(bool isLit);

    virtual void Enter();
    // Who is weaker than recommended and hasn't spent his points is told first.
    void WarnOfPoints(int recommended, const std::function<void()>& enter);
    static void PlayConfirm();
};
