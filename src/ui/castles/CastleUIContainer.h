// The older window of castles. Its panels show what the game's state holds, and are told of answers.
#pragma once

#include "ui/castles/MercenaryRecruitContainer.h"
#include "ui/castles/MercenaryVolunteerContainer.h"

enum class enum_CastleUIType : int32_t;

class CastleInfoContainer : public Component {
public:
    void ChallengeMunpaDataResult(); // who challenges the castle
};

class CastleManageContainer : public Component {
public:
    void UpgradeDataResult(); // the levels of its people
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
