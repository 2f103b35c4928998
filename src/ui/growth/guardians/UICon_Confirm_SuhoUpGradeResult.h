// How the enhancement of a guardian went.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

enum class UpgradeType : int32_t;

class UICon_Confirm_SuhoUpGradeResult : public UICon {
public:
    void SetConfirm_UpgradeResult(UpgradeType upgradeType, int i32SuhoId,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);
};
