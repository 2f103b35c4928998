// The training cave in the older window of dungeons: a tower of floors that are cleared one after the other. They stand
// in a column, with what the chosen one asks and gives beside it. The server runs it all.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/InfiniteScrollBase.h"

class Image;
class ItemIcon;
class ScrollView;
class Text;
class TrainingCaveFloorList;
class TrainingCaveInfo;
class _TextData_TraningCaveInfo;

class TrainingCaveCon : public Component {
public:
    void SetTrainingInfo(const SP_SURYUN_INFO& info);
    static void ReceiveInfo(const SP_SURYUN_INFO& info); // for the one of the dungeons' window

    Ref<Image> BackgroundImage;
    Ref<SceneObject> Contents; // hidden until the server has told
    Ref<TrainingCaveFloorList> CaveList;

    TrainingCaveCon() : Component(Steps::None) {}

protected:
    void Enabled() override;
};

// One floor.
class ListItem_TrainingCave : public Component {
public:
    void SetData(const _TextData_TraningCaveInfo* row, int currentFloor); // none: it is out of use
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
    // The floor that is open, one that can be taken up again, and how many tries are left.
    void SetList(int current, int relay, int count);
    void SelectCave(const Ref<ListItem_TrainingCave>& row);
    void ClearRelayFloor(); // it was taken up again

    Ref<RectTransform> SelectRectTr;
    Ref<TrainingCaveInfo> CaveInfo;

private:
    Ref<ListItem_TrainingCave> RowOf(int floor) const; // none while it isn't in view
    void ShowSelected();

    List<Ref<ListItem_TrainingCave>> Items;
    List<const _TextData_TraningCaveInfo*> CaveList; // the first row of each floor
    int CurrentFloor = 0, RelayFloor = 0, ChallengeCount = 0;
    const _TextData_TraningCaveInfo* SelectItem = nullptr;
};

// What the chosen floor asks and gives, and the way in.
class TrainingCaveInfo : public Component {
public:
    // Relay is the floor that can be taken up again, 0 none: then the others are closed.
    void SetData(const _TextData_TraningCaveInfo* row, int count, bool reached, int relay);
    enum Tabs { Info, Rewards };
    void SetState(Tabs tab);
    void ChallengeButtonClick();
    void SetTrainingTry(const SP_SURYUN_TRY& answer);
    static void ReceiveTry(const SP_SURYUN_TRY& answer); // by the one of the dungeons' window

    List<Ref<SceneObject>> Tab;
    Ref<SceneObject> InfoContents, RewardContents;
    Ref<Text> Text_Floor, InfoText, RewardEXPText, CostText, ButtonText, NoticeText;
    Ref<Text> Text_Blessing, Text_WhyNot; // what the player has of the price, and why he can't go in
    List<Ref<ItemIcon>> RewardItems;      // each in a box of its own
    Ref<Image> ButtonImage;
    Ref<ScrollView> Scroll;

    TrainingCaveInfo() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SetInfo();
    void SetReward();
    void ShowWayIn(int triesLeft, bool reached);
    void ShowButton(const std::string& caption, const char* whyNot); // the key of a text, null when it can be pressed

    const _TextData_TraningCaveInfo* SelectItem = nullptr;
    int RelayFloor = 0;
};
