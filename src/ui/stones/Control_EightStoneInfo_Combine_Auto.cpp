// Fills the shown board with the best stones of the list, or empties it. Each request waits for the answer to the one
// before.
#include "ui/stones/Control_EightStoneInfo_Combine.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "requests/MustWaitFor.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/EightStoneIcon.h"
#include "ui/stones/UICon_EightStone.h"

// True once the server has answered or the wait for it was given up. In the second case WasAnswered is false, and the
// remaining requests aren't sent.
static bool GoesOn() {
    return !Requests::IsLocked(UILock::EightStoneRegist);
}
static bool WasAnswered() {
    return !Requests::IsAwaited(PROTOCOL::CM_EIGHTSTONE_REGIST);
}

bool Control_EightStoneInfo_Combine::IsLocked() const {
    return isLocked;
}
void Control_EightStoneInfo_Combine::SetLock(const std::string& notice) {
    isLocked = !notice.empty();
    ShowPart(Obj_Lock, isLocked);
    WriteText(Text_Lock, notice);
}
// The server's answers don't say which stone they are about, so only one request may be under way.
bool Control_EightStoneInfo_Combine::CanAsk() const {
    return !IsLocked() && !MustWaitFor(PROTOCOL::CM_EIGHTSTONE_REGIST);
}
void Control_EightStoneInfo_Combine::AutoEquiment() {
    if (!CanAsk()) return;
    Start(Locked(GameMain::GetTranslationFile("UI.EightStone.AutoEquip"),
                 &Control_EightStoneInfo_Combine::IE_AutoEquiment));
}
void Control_EightStoneInfo_Combine::AutoRelease() {
    if (!CanAsk()) return;
    Start(Locked(GameMain::GetTranslationFile("UI.EightStone.AutoUnEquip"),
                 &Control_EightStoneInfo_Combine::IE_AutoRelease));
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
        co_await Until(GoesOn);
        if (!WasAnswered()) co_return;
    }
}
// The best stone of the list for each direction of the board; 0 if there is none.
static std::array<int, Control_EightStone_Result::Places>
BestOfEachDirection(const List<Ref<ListItem_EightStone>>& rows) {
    std::array<int, Control_EightStone_Result::Places> grades{}, stones{};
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
    co_await ReleaseAll(0.25f);
    if (!WasAnswered()) co_return;
    co_await Seconds(0.1f);
    for (int stone : BestOfEachDirection(Rows)) {
        if (stone == 0) continue;
        co_await Seconds(0.3f);
        board->EightStoneEquiment(stone);
        co_await Until(GoesOn);
        if (!WasAnswered()) co_return;
    }
    co_await Seconds(0.5f);
    ListAnew();
}
Routine Control_EightStoneInfo_Combine::IE_AutoRelease() {
    co_await ReleaseAll(0.3f);
    if (!WasAnswered()) co_return;
    co_await Seconds(0.5f);
    ListAnew();
}
