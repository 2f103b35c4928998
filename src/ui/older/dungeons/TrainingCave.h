// The training cave in the older window of dungeons: a tower whose floors are cleared one after the other. They stand
// in a column; beside it are the task and the reward of the chosen floor. The server runs the fights.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/older/InfiniteScrollBase.h"

class Image;
class ItemIcon;
class ScrollView;
class Text;
class TrainingCaveFloorList;
class TrainingCaveInfo;
class _TextData_TraningCaveInfo;

// How far the player has come, as the server tells it.
struct CaveProgress {
    int CurrentFloor = 0;   // the next floor to clear
    int RelayFloor = 0;     // the floor that he lost; until he plays it again, all others are closed. 0: none
    int ChallengeCount = 0; // tries that are left today
};

class TrainingCaveCon : public Component {
public:
    void SetTrainingInfo(const SP_SURYUN_INFO& info);
    static void ReceiveInfo(const SP_SURYUN_INFO& info); // passes the answer on to the page in the window of dungeons

    Ref<Image> BackgroundImage;
    Ref<SceneObject> Contents; // hidden until the server has answered
    Ref<TrainingCaveFloorList> CaveList;

    TrainingCaveCon() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

// One floor.
class ListItem_TrainingCave : public Component {
public:
    // row: null when this place of the list is unused
    void SetData(const _TextData_TraningCaveInfo* row, int currentFloor);
    const _TextData_TraningCaveInfo* GetData() const { return CaveInfo; }
    void IconClick();

    Ref<Image> FloorImage, LineImage, BackImage, CaveImage;
    Ref<Text> FloorText, StateText;

    ListItem_TrainingCave() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    const _TextData_TraningCaveInfo* CaveInfo = nullptr;
};

class TrainingCaveFloorList : public InfiniteScrollBase {
public:
    void Init() override;
    void ComputeDataCount() override;
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    void CurrentSelectItem(int _ItemIndex, bool _Select) override;
    void SetList(const CaveProgress& told);
    void SelectCave(const Ref<ListItem_TrainingCave>& row);
    void ClearRelayFloor();  // the player is on the lost floor again
    void SetTries(int left); // how many are left today
    void ShowWayIn();        // shows anew whether he can enter the chosen floor

    Ref<RectTransform> SelectRectTr;
    Ref<TrainingCaveInfo> CaveInfo;

private:
    Ref<ListItem_TrainingCave> RowOf(int floor) const; // null while the floor isn't in view
    void ShowSelected();

    List<Ref<ListItem_TrainingCave>> Items;
    List<const _TextData_TraningCaveInfo*> CaveList; // the first row of each floor
    CaveProgress progress;
    const _TextData_TraningCaveInfo* SelectItem = nullptr; // the chosen floor
};

// The task and the reward of the chosen floor, and the button to enter it.
class TrainingCaveInfo : public Component {
public:
    void SetData(const _TextData_TraningCaveInfo* row, const CaveProgress& known);
    void ShowWayIn(const CaveProgress& known); // the price of the floor, and whether the player can enter it
    enum Tabs { Info, Rewards };
    void SetState(Tabs tab);
    void ChallengeButtonClick();                      // enters the chosen floor, or takes up the lost one again
    static void ShowTry(const SP_SURYUN_TRY& answer); // tells this page and the panel inside the cave

    List<Ref<SceneObject>> Tab;
    Ref<SceneObject> InfoContents, RewardContents;
    Ref<Text> Text_Floor, InfoText, RewardEXPText, CostText, ButtonText, NoticeText;
    Ref<Text> Text_Blessing, Text_WhyNot; // how much of the price the player has; why he can't enter
    List<Ref<ItemIcon>> RewardItems;      // each lies in a box, which is shown and hidden with it
    Ref<Image> ButtonImage;
    Ref<ScrollView> Scroll;

    TrainingCaveInfo() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SetInfo();
    void SetReward();
    // whyNot: the key of a text; null when the button can be pressed
    void ShowButton(const std::string& caption, const char* whyNot);

    const _TextData_TraningCaveInfo* SelectItem = nullptr;
    CaveProgress progress;
};
