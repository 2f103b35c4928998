// What only the list of raid buffs has: how long its buffs last, and renting them.
#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "ui/clans/ClanButton.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/InfinitScroll.h"

COMPONENT(MunpaRaidBuffList, UICon,
          FIELDS(_InfinitScroll, Text_BuffList, Text_BuffValList, _BuffTimeText, Text_RaidBuffWanning, Text_RemainTime),
          ACTIONS())

static uint32_t SecondsUntil(uint32_t end) {
    return static_cast<uint32_t>(CountDown::SecondsUntil(end));
}

void MunpaRaidBuffList::Show() {
    MunpaBuffList::Show();
    Text_RaidBuffWanning->SetText(GameMain::GetTranslationFile("UI.MUNPA_RAID_BUFF.WARRNIG"));
}
void MunpaRaidBuffList::SetList() {
    MunpaBuffList::SetList();
    RentalButtonUpdate(false);
}
void MunpaRaidBuffList::RentalButtonUpdate(bool IsRentalButton) {
    const bool canRent = IsRentalButton && UICon_Munpa::Window().Leads();
    ClanButton::Set(UICon_Munpa::Window().MunpaBuffInfoCon->Btn_Buy->GetComponent<Image>(),
                    canRent ? ClanButton::Lit : ClanButton::Grey, canRent);
}

// --- How long the buffs of the tab last

void MunpaRaidBuffList::SetTab(int i32Tab) {
    _i32Tab = i32Tab;
    _ui32RemaindTimeStamp = 0; // the tab shows the end of the buff that lasts longest
    for (const int index : _List_BuffIndex)
        if (HeldLevel(index) > 0)
            _ui32RemaindTimeStamp = std::max(_ui32RemaindTimeStamp, Game().dicMunpaBuff[index]->EndsAt);
    _i32PreviusTime = SecondsUntil(_ui32RemaindTimeStamp);
    SetTime();
}
void MunpaRaidBuffList::Step() {
    const uint32_t left = SecondsUntil(_ui32RemaindTimeStamp);
    if (_i32PreviusTime == 0 || left == _i32PreviusTime) return;
    _i32PreviusTime = left;
    SetTime();
}
void MunpaRaidBuffList::SetTime() {
    std::string text = Words(_i32Tab == MunpaBuffInfoCon::OfRaids ? "MunpaRaidBuffList.SetTime.114.32"
                                                                  : "MunpaRaidBuffList.SetTime.117.32");
    if (!text.ends_with('\n')) text += '\n';
    _BuffTimeText->SetText(text + Words("MunpaRaidBuffList.SetTime.134.28") + TimeStamp_Return(_i32PreviusTime));
}

// --- How long a single buff lasts

void MunpaRaidBuffList::SetRemainTime(int index) {
    const auto buff = Game().dicMunpaBuff.Get(index);
    Text_RemainTime->SetText(buff ? GameMain::GetTranslationFile("UI.MUNPA_RAID_BUFF.REMAIN_TIME_TITLE") +
                                        TimeStamp_Return(SecondsUntil(buff->EndsAt))
                                  : "");
}
std::string MunpaRaidBuffList::TimeStamp_Return(uint32_t ui32_BuffTime) {
    return ui32_BuffTime == 0 ? "-" : DurationText(ui32_BuffTime);
}
