// The army that the own clan raises for a castle, in the older window of castles: its master opens and dismisses it,
// all members see who is in it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class _TextData_CastleInfo;
struct class_CastleInfo;

class MercenaryRecruitContainer : public Component {
public:
    void Open(int castleID, bool bReset); // bReset asks anew whatever is known

    // --- Answers
    void GetListResult(int bountyDia, int bountyCoin);
    void SetRecruitBtn();          // there is no army yet
    void MercenaryRecruitResult(); // now there is one
    void BreakUpResult();

    // --- Presses
    void ClickMercenaryRecruit();
    void ClickBreakUp();                 // dismisses all
    void ClickListItem(uint32_t unique); // dismisses one

    Ref<Image> Button_Type1_Recruit;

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
    void ShowList(bool on);

    std::shared_ptr<class_CastleInfo> _CastleData;
    const _TextData_CastleInfo* _CastleInfo = nullptr;
    Dictionary<int, Bounty> bounties; // by castle, as last told
    Bounty offered;                   // by the player
};
