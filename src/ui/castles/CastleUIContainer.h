// The older window of castles. Its panels show what the game's state holds, and are told of answers.
#pragma once

#include "engine/Component.h"

enum class enum_CastleUIType : int32_t;

class CastleInfoContainer : public Component {
public:
    void ChallengeMunpaDataResult(); // who challenges the castle
};

class CastleManageContainer : public Component {
public:
    void UpgradeDataResult(); // the levels of its people
};

// Raises an army for a castle.
class MercenaryRecruitContainer : public Component {
public:
    void SetRecruitBtn(); // there is no army yet
    void GetListResult(int bountyDia, int bountyCoin);
    void ClickBreakUp();                  // dismisses all
    void ClickListItem(uint32_t uUnique); // dismisses one
};

// Joins one.
class MercenaryVolunteerContainer : public Component {
public:
    void GetRecruitMunpaDataResult();
    void GetMercenaryListResult(int bountyDia, int bountyCoin);
    void GetRewardDataResult(int bountyDia, int bountyCoin, int myReward);
    void ClickWithdraw();
    void ClickReward();
};

class InfinitScroll_Mercenary;

class CastleUIContainer : public Component {
public:
    enum_CastleUIType CastleUIType{};
    Ref<::CastleInfoContainer> CastleInfoContainer;
    Ref<::CastleManageContainer> CastleManageContainer;
    Ref<::MercenaryRecruitContainer> MercenaryRecruitContainer;
    Ref<::MercenaryVolunteerContainer> MercenaryVolunteerContainer;
    Ref<::InfinitScroll_Mercenary> InfinitScroll_Mercenary; // shared by the two
};
