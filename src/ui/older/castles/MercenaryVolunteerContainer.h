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
    int select = 0;            // ArmySide
    int iRequestMercenary = 0; // the player has applied

    ListItem_RecruitMunpa() : Component(Steps::None) {}
};

class MercenaryVolunteerContainer : public Component {
public:
    void Open(int castleID, bool asksAnew); // else what is known and fresh is shown as it is
    void Hide();
    static void AskForArmies(int castle); // that can be joined there
    bool LooksAt(int castle) const;

    // --- Answers
    void GetRecruitMunpaDataResult();
    void GetMercenaryListResult(int bountyDia, int bountyCoin);
    void GetRewardDataResult(int bountyDia, int bountyCoin, int myReward);
    void GetRewardResult(); // it was taken

    // --- Presses
    void ClickVolunteer(int select); // ArmySide
    void ClickVolunteerCancel(int select);
    void ClickWithdraw();
    void ClickReward();

    Ref<SceneObject> MercenaryVolunteerObj_RecruitMunpa;
    Ref<ListItem_RecruitMunpa> ListItem_RecruitMunpa1, ListItem_RecruitMunpa2;
    Ref<Text> Text_None;  // while no army looks for people
    Ref<Text> Text_Until; // when they do

    MercenaryVolunteerContainer() : Component(Steps::None) {}

private:
    // What a player finds here. Each is shown as it is known, or asked for anew.
    void OpenReward();           // of the last battle, for who was in an army
    void OpenOwnArmy();          // that he has joined for the next one
    void OpenArmies();           // that he could join
    void RecruitMunpaListInit(); // none looks for people
    bool AreListsFresh() const;

    void LookAgain(); // while he looks, others join, and one of them may take him in
    void SetRecruitMunpaList();
    void SetRecruitMunpa(ListItem_RecruitMunpa& listItem, int select); // if there is such an army of others
    void SetMercenaryList();
    void SetRewardList();
    void ShowList(enum_MercenaryListType type);
    struct ListOfCastle {
        int Castle;
        enum_MercenaryListType Type;
        bool operator==(const ListOfCastle&) const = default;
    };
    bool IsBountyOf(enum_MercenaryListType type) const; // of that list of this castle
    void KeepBounty(enum_MercenaryListType type, int dia, int coin);
    const class_MunpaSimpleInfo& ClanOf(int select) const;
    const char* WhyNotVolunteer(int select) const; // the key of a text, null when the player can
    bool KnowsArmies() const;                      // of this castle
    // The player's own entry is in that list.
    bool IsIn(const Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>>& lists) const;

    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
    float fDataCheckTime = 0;                        // until then the lists are fresh
    int Bounty_Dia = 0, Bounty_Coin = 0, Reward = 0; // as last told, and
    std::optional<ListOfCastle> bountyOf;            // of which list
};
