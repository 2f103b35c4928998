// Armies for players of other clans, in the older window of castles: they join one, see who is in it, and take their
// reward after the battle.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;
class _TextData_CastleInfo;
enum class enum_MercenaryListType : int32_t;
struct class_CastleInfo;
struct class_MercenaryList;
struct class_MunpaSimpleInfo;

// One of the two armies that can be joined.
class ListItem_RecruitMunpa : public Component {
public:
    void ClickListItem();

    Ref<Image> Image_MunpaMark, Button_Type1_Join;
    Ref<Text> Text_MunpaName, Text_Camp, Text_RecruitCnt, Text_Bounty_Dia, Text_Bounty_Coin, Text_Join;
    int select = 0;            // a value of ArmySide
    int iRequestMercenary = 0; // the player's part in this army, a value of ArmyPart

    ListItem_RecruitMunpa() : Component(Steps::None) {}
};

class MercenaryVolunteerContainer : public Component {
public:
    void Open(int castleID, bool asksAnew); // asksAnew: asks the server even if the lists are up to date
    void Hide();
    static void AskForArmies(int castle); // asks the server which armies take volunteers for this castle
    bool LooksAt(int castle) const;

    // --- Answers
    void OrderDone(int action, int castle); // see CastleOrders::ArmyDone
    void GetRecruitMunpaDataResult();       // the armies that take volunteers
    void GetMercenaryListResult();          // who is in the player's army, and what it is paid
    void GetRewardDataResult(int castle);   // what everybody has got after the battle
    void GetRewardResult(int castle);       // the player has taken his reward

    // --- Presses
    void ClickVolunteer(int select); // select: an ArmySide
    void ClickVolunteerCancel(int select);
    void ClickWithdraw(); // leaves the army
    void ClickReward();

    Ref<SceneObject> MercenaryVolunteerObj_RecruitMunpa;
    Ref<ListItem_RecruitMunpa> ListItem_RecruitMunpa1, ListItem_RecruitMunpa2;
    Ref<Text> Text_None; // shown while no army takes volunteers

    MercenaryVolunteerContainer() : Component(Steps::None) {}

private:
    // What a player can find here. Each shows what is known and up to date, or asks the server for it.
    void OpenReward();           // the rewards of the last battle, if he was in an army
    void OpenOwnArmy();          // the army that he has joined for the next battle
    void OpenArmies();           // the armies that he can join
    void RecruitMunpaListInit(); // shows that no army takes volunteers

    void SetRecruitMunpaList();
    // shows the army of that side, unless there is none or it belongs to the player's own clan
    void SetRecruitMunpa(ListItem_RecruitMunpa& listItem, int select);
    void SetMercenaryList();
    void SetRewardList();
    void ShowList(enum_MercenaryListType type);
    const class_MunpaSimpleInfo& ClanOf(int select) const;
    const char* WhyNotVolunteer(int select) const; // the key of a text, null when the player can
    bool KnowsArmies() const;                      // whether the server has told the armies of this castle
    bool IsFresh() const;                          // see fDataCheckTime
    void KeepFresh();
    // Whether the player is in the list of this castle.
    bool IsIn(const Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>>& lists) const;

    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
    // For each castle: until when its armies, or the people of the one that he has joined, count as up to date.
    Dictionary<int, float> fDataCheckTime;
};
