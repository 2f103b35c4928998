// Fills the shown board with the best stones of the list, or empties it. Each request waits for the answer to the one
// before. If that doesn't come, the remaining ones aren't sent: an answer doesn't say which stone it is about.
#include "ui/stones/Control_EightStoneInfo_Combine.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/HeldPieces.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/MustWaitFor.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/EightStoneIcon.h"
#include "ui/stones/UICon_EightStone.h"

// Seconds for which the player sees each change before the next one follows.
static constexpr float AfterRelease = 0.3f, AfterMakingRoom = 0.25f, BeforeFirst = 0.1f, BeforeEach = 0.3f,
                       BeforeList = 0.5f;

// Whether the last request has been answered or was given up. Only then IsAnswerMissing tells which of the two.
static bool HasEnded() {
    return !Requests::IsLocked(UILock::EightStoneRegist);
}
static bool IsAnswerMissing() {
    return Requests::IsAwaited(PROTOCOL::CM_EIGHTSTONE_REGIST);
}

bool Control_EightStoneInfo_Combine::IsLocked() const {
    return isLocked;
}
void Control_EightStoneInfo_Combine::SetLock(const std::string& notice) {
    isLocked = !notice.empty();
    ShowPart(Obj_Lock, isLocked);
    WriteText(Text_Lock, notice);
}
bool Control_EightStoneInfo_Combine::CanAsk() const {
    return !IsLocked() && !MustWaitFor(PROTOCOL::CM_EIGHTSTONE_REGIST);
}
void Control_EightStoneInfo_Combine::AutoEquiment() {
    if (!CanAsk()) return;
    Start(Locked(Words("UI.EightStone.AutoEquip"), &Control_EightStoneInfo_Combine::IE_AutoEquiment));
}
void Control_EightStoneInfo_Combine::AutoRelease() {
    if (!CanAsk()) return;
    Start(Locked(Words("UI.EightStone.AutoUnEquip"), &Control_EightStoneInfo_Combine::IE_AutoRelease));
}
Routine Control_EightStoneInfo_Combine::Locked(std::string notice, Routine (Control_EightStoneInfo_Combine::*task)()) {
    SetLock(notice);
    co_await Finished(Start((this->*task)()));
    SetLock("");
}

Routine Control_EightStoneInfo_Combine::ReleaseAll(float pause) {
    const Ref<Control_EightStone_Result> board = Window()->ResultCon;
    for (const Ref<ListItem_EightStone>& slot : board->Slots) {
        if (slot->DataKey < 1) continue;
        board->EightStoneRelease(slot->DataKey);
        co_await Seconds(pause);
        co_await Until(HasEnded);
        if (IsAnswerMissing()) co_return;
    }
}
// The best stone of the list for each direction of the board; 0 if there is none.
static std::array<int, StoneBoard::Places> BestOfEachDirection(const List<Ref<ListItem_EightStone>>& rows) {
    std::array<int, StoneBoard::Places> grades{}, stones{};
    for (const auto& row : rows) {
        const bool canBePlaced = row->Arr >= 0 && HeldEightStones(row->DataKey) > 0;
        const auto* stone = canBePlaced ? EightStoneRow(row->DataKey) : nullptr;
        if (!stone) continue;
        const auto direction = static_cast<size_t>(stone->iES_EquipLoc) % stones.size();
        if (stone->iES_Grade <= grades[direction]) continue;
        grades[direction] = stone->iES_Grade;
        stones[direction] = stone->iES_Index;
    }
    return stones;
}
Routine Control_EightStoneInfo_Combine::IE_AutoEquiment() {
    const Ref<Control_EightStone_Result> board = Window()->ResultCon;
    co_await ReleaseAll(AfterMakingRoom);
    if (IsAnswerMissing()) co_return;
    co_await Seconds(BeforeFirst);
    for (int stone : BestOfEachDirection(Rows)) {
        if (stone == 0) continue;
        co_await Seconds(BeforeEach);
        board->EightStoneEquiment(stone);
        co_await Until(HasEnded);
        if (IsAnswerMissing()) co_return;
    }
    co_await Seconds(BeforeList);
    ListAnew();
}
Routine Control_EightStoneInfo_Combine::IE_AutoRelease() {
    co_await ReleaseAll(AfterRelease);
    if (IsAnswerMissing()) co_return;
    co_await Seconds(BeforeList);
    ListAnew();
}
