// The army that the own clan raises for a castle, in the older window of castles: its master opens and dismisses it,
// all members see who is in it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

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

    // --- Answers
    void GetListResult(int bountyDia, int bountyCoin);
    void SetRecruitBtn();          // there is no army yet
    void MercenaryRecruitResult(); // now there is one
    void BreakUpResult();
    void Mercenary_RequestList_BadgeCheck_Result(int var); // 1: somebody asks to join
    void MercenaryRequestListResult(int castle, std::span<const MercenaryRequest> people);
    void VolunteerAnswered(int castle); // taken in or turned away

    // --- Presses
    void ClickMercenaryRecruit();
    void ClickRequestList();             // who asks to join
    void ClickBreakUp();                 // dismisses all
    void ClickListItem(uint32_t unique); // dismisses one

    Ref<Image> Button_Type1_Recruit, Button_Type1_Mercenary_RequestList;
    Ref<SceneObject> RecruitCon, Image_Badge_Mercenary_RequestList_Btn; // the first is seen while there is no army
    Ref<::MercenaryRecruitAcceptCon> MercenaryRecruitAcceptCon;

    MercenaryRecruitContainer() : Component(Steps::None) {}

private:
    struct Bounty {
        int Dia = 0, Coin = 0;
    };
    bool Leads() const;        // the master of a clan that takes part
    bool IsRecruiting() const; // and until then nobody leaves the army
    void MercenaryListTimeCheck();
    void SetMercenaryList();
    void SetBotUI(int bountyDia, int bountyCoin, int cnt);
    void ShowList(bool on); // with its button for who asks to join
    void Mercenary_RequestList_BadgeCheck();

    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
    Dictionary<int, Bounty> bounties; // by castle, as last told
    Bounty offered;                   // by the player
};
