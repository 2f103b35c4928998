// What only the list of raid buffs has: how long its buffs last.
#include "ui/clans/MunpaBuffList.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "ui/framework/InfinitScroll.h"

COMPONENT(MunpaRaidBuffList, UICon,
          FIELDS(_InfinitScroll, Text_BuffList, Text_BuffValList, _BuffTimeText, Text_RaidBuffWanning, Text_RemainTime),
          ACTIONS())

void MunpaRaidBuffList::SetList() {
    // The shared part of the list is filled first; what follows adds the warning and the
    // countdown.
    MunpaBuffList::SetList();
    Text_RaidBuffWanning->SetText(Words("UI.MUNPA_RAID_BUFF.WARRNIG"));
    uint32_t _ui32RemaindTimeStamp = 0; // the end of the buff that lasts longest
    // Looks for the latest end among the buffs the clan holds. Ends at 1000 and 4000 give 4000,
    // and with no held buff the value stays 0. The level is checked first, so the record is read
    // only for a held buff.
    for (const int index : _List_BuffIndex)
        if (HeldLevel(index) > 0)
            _ui32RemaindTimeStamp = std::max(_ui32RemaindTimeStamp, Game().dicMunpaBuff[index]->EndsAt);
    untilEnd.Start(*this, _ui32RemaindTimeStamp, [this](int64_t left) { SetTime(left); });
}
void MunpaRaidBuffList::SetTime(int64_t left) {
    std::string text = Words("MunpaRaidBuffList.SetTime.114.32");
    // The time belongs on a line of its own, so a line break is added unless the text already ends
    // with one.
    if (!text.ends_with('\n')) text += '\n';
    CountDown::Write(_BuffTimeText, left, text + Words("MunpaRaidBuffList.SetTime.134.28") + TimeStamp_Return(left));
}

void MunpaRaidBuffList::SetRemainTime(int index) {
    const auto buff = Game().dicMunpaBuff.Get(index);
    // A buff without a record clears the text, so the time of an earlier one doesn't stay.
    Text_RemainTime->SetText(buff ? Words("UI.MUNPA_RAID_BUFF.REMAIN_TIME_TITLE") +
                                        TimeStamp_Return(CountDown::SecondsUntil(buff->EndsAt))
                                  : "");
}
std::string MunpaRaidBuffList::TimeStamp_Return(int64_t seconds) {
    return seconds == 0 ? NoneText : TimeLeftText(seconds, TimeForm::InWords);
}
