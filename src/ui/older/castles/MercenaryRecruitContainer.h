// The army that the player's clan raises for a castle, in the older window of castles. The clan's master raises and
// disbands it; all members see who is in it.
#pragma once

#include "engine/Component.h"

#include <span>

class Image;
class MercenaryRecruitAcceptCon;
class _TextData_CastleInfo;
struct MercenaryRequest;
struct class_CastleInfo;

class MercenaryRecruitContainer : public Component {
public:
    void Open(int castleID);
    void Hide();
    bool LooksAt(int castle) const; // the panel shows the army of that castle
    void FollowSiege();             // recruiting begins or is over, and with it what can be pressed

    // --- Answers
    void OrderDone(int action, int castle, int value);        // see CastleOrders::ArmyDone
    void GetListResult(int castle);                           // who is in the army, and what it is paid
    void SetRecruitBtn();                                     // the server says that there is no army yet
    void MercenaryRecruitResult();                            // the master has raised the army
    void BreakUpResult();                                     // he has disbanded it
    void Mercenary_RequestList_BadgeCheck_Result(bool isAny); // whether somebody asks to join
    void MercenaryRequestListResult(int castle, std::span<const MercenaryRequest> people);

    // --- Presses
    void ClickMercenaryRecruit();        // asks for the army's pay, and raises it
    void ClickRequestList();             // shows who asks to join
    void ClickBreakUp();                 // dismisses all soldiers
    void ClickListItem(uint32_t unique); // dismisses one soldier
    void ResetListItem();                // fills the rows of the list anew

    Ref<Image> Button_Type1_Recruit, Button_Type1_Mercenary_RequestList;
    Ref<SceneObject> RecruitCon, Image_Badge_Mercenary_RequestList_Btn; // RecruitCon is shown while there is no army
    Ref<::MercenaryRecruitAcceptCon> MercenaryRecruitAcceptCon;

    MercenaryRecruitContainer() : Component(Steps::None) {}

private:
    bool Leads() const;        // the player is the master of a clan that takes part in the siege
    bool IsRecruiting() const; // only in this phase are soldiers admitted and dismissed
    void MercenaryListTimeCheck();
    void SetMercenaryList();
    void ShowPay(); // below the list: what the army is paid, how many it has, and the button that disbands it
    void SetBotUI(int bountyDia, int bountyCoin, int cnt);
    void ShowList(bool on); // the soldiers, with the button that shows who asks to join
    void Mercenary_RequestList_BadgeCheck();

    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
    int offeredDia = 0, offeredCoin = 0; // what the player offers for the army that he is raising
};
