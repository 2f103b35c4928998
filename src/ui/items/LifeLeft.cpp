/*
 * Turns the time at which an item ends into texts for cells and details, and keeps such a text
 * current. SecondsOfLife tells an item that lasts for ever (no value) from one that is over
 * (negative), and the three text functions treat these cases differently. LifeLabel runs a routine
 * on its owner that calls the given function each second.
 */
#include "ui/items/LifeLeft.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemIcon_New.h"

// Negative when its time is over; none if it lasts for ever.
static std::optional<int64_t> SecondsOfLife(const _TextData_ItemInfo_New& item, uint32_t end) {
    if (!item.Expires()) return std::nullopt;
    // Signed, so that a time already past comes out below zero.
    return int64_t{end} - Game().GetTImestampNowRealTime();
}
static std::optional<int64_t> SecondsOfLife(const ItemIcon_New& icon) {
    if (!icon.LiveData || !icon.itemInfo) return std::nullopt;
    return SecondsOfLife(*icon.itemInfo, icon.LiveData->delTimeStemp);
}

std::string LifeLeft(const ItemIcon_New& icon) {
    constexpr int64_t TenMinutes = 600, Day = 86400;
    // An item without an end gets -1 here, and so an empty text like one that is over.
    const int64_t left = SecondsOfLife(icon).value_or(-1);
    if (left < 0 || left >= Day) return "";
    // "45초", "2분 5초", "35분": two units only while there is room for them
    return TimeLeftText(left, left < TenMinutes ? TimeForm::InWords : TimeForm::LargestUnit);
}
std::string WholeLifeLeft(const ItemIcon_New& icon) {
    constexpr int64_t Day = 86400;
    const std::optional<int64_t> life = SecondsOfLife(icon);
    if (!life) return "";
    // An item that is over shows a clock at zero, unlike in the cells, where the text goes away.
    const int64_t left = std::max<int64_t>(*life, 0);
    // 90309 seconds are one day and 3909 seconds, which the clock shows as 01:05:09.
    const std::string days = left >= Day ? ToText(left / Day) + Words("UI.Training.Enter.Day") + " " : "";
    return days + TimeLeftText(left % Day, TimeForm::ClockWithHours);
}
std::string MinutesOfLife(const _TextData_ItemInfo_New& item, uint32_t end) {
    constexpr int64_t Minute = 60, Shown = 60;
    const int64_t left = SecondsOfLife(item, end).value_or(-1);
    // The division rounds down, so 3659 seconds still count as 60 minutes, while 3660 give an
    // empty text.
    return left < 0 || left / Minute > Shown ? "" : TimeLeftText(left, TimeForm::MinutesOnly);
}

// --- The label

void LifeLabel::Write(const Ref<Text>& label, const std::string& left) {
    ShowPart(label, !left.empty());
    if (!left.empty()) WriteText(label, left);
}
void LifeLabel::Start(Component& newOwner, std::function<void()> write) {
    // Must come before the new owner is stored, since the old routine is stopped through the old
    // owner.
    Stop();
    owner = &newOwner;
    // An owner that isn't active gets the text once and no updates; Start has to be called again
    // when it is shown.
    if (newOwner.IsActiveAndEnabled())
        newOwner.Start(writing, UpdateRemainTime(std::move(write)));
    else
        write();
}
void LifeLabel::Stop() {
    if (owner) owner->Stop(writing);
    writing = nullptr;
}
// Taken by value, so that the routine holds its own copy between the seconds.
Routine LifeLabel::UpdateRemainTime(std::function<void()> write) {
    for (;;) {
        write();
        co_await Seconds(1);
    }
}
