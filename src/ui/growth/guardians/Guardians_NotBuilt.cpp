// Windows of divine beasts and transforms that are not written yet; a written one takes the place of its entry here.
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/UICon_Confirm_Awaken.h"
#include "ui/growth/guardians/UICon_Confirm_Sinsung.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/guardians/UICon_Transform.h"

#include "engine/NotBuilt.h"
#include "ui/growth/guardians/UICon_Confirm_AwakenOption_List.h"
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"

[[gnu::weak]] void UICon_Confirm_Sinsung::SinSungResult(std::span<const uint32_t>, int, int) {
    NotBuilt("UICon_Confirm_Sinsung::SinSungResult");
}
[[gnu::weak]] void UICon_Confirm_Sinsung::SinSungApplyResult(int, int, std::span<const uint32_t>, int) {
    NotBuilt("UICon_Confirm_Sinsung::SinSungApplyResult");
}
[[gnu::weak]] void UICon_Confirm_Sinsung::Open(enum_SinsungType, int, uint64_t) {
    NotBuilt("UICon_Confirm_Sinsung::Open");
}
