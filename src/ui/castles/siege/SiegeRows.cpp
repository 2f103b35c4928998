/*
 * Fills the rows of the siege's window from records of the server: the castle and its owner, the
 * clans that declared war, the clans that can help with their members, and the guardians of the
 * area. A row holds no logic of its page; a press on a clan that can help hands the row itself to
 * the page above it. Rows of allies are emptied and hidden by Clear and come back with the next
 * Setting. A guardian's row goes on working after it was filled, since its countdown brings the
 * guardian back without another message, so it has to be stopped when the row is given up.
 */
#include "ui/castles/siege/SiegeRows.h"

#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/Limits.h"
#include "protocol/enums/Hud.h"
#include "ui/castles/siege/Control_Alliance.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/social/PlayerLists.h"
#include "world/LifeBars.h"

COMPONENT(ListItem_Declare_Siege, ListItem,
          FIELDS(Text_CastleName, Text_Possession_BangPa, Text_SiegeStart_Time, Text_Alliance, Image_Symbols,
                 Image_BackImg),
          ACTIONS(OnClickDeclare_Siege))
COMPONENT(ListItem_Declare_SiegeDeclare, ListItem,
          FIELDS(Image_Symbols, Text_BangPaName, Text_BangPaLeader, Text_DeclareCost), ACTIONS())
COMPONENT(ListItem_Alliance_Guild, ListItem, FIELDS(Text_GuildName, Text_MasterName, Image_GuildMark, AskedMark),
          ACTIONS(OnClickGuild))
COMPONENT(ListItem_Alliance_Detail, ListItem, FIELDS(Image_CharIcon, Text_Myungho, Text_Name, Text_Job, Text_Point),
          ACTIONS())
COMPONENT(ListItem_CastleManagement, Component,
          FIELDS(Filter, Image_Guardian, Text_Name, Text_RegenTime, Text_Units, Text_KillUser, Slider_HpGage),
          ACTIONS())

// --- Declarations

// The time stamp of a date that the server sends by the clock in Korea; 0 for a castle that was never attacked.
static uint32_t StampOfWar(const DateTime_2914kM& time) {
    // Korea's clock is nine hours ahead of UTC, so the hours are taken off before counting: 21:00
    // there becomes 12:00 UTC.
    const DateTime inKorea(time.sYear, time.sMonth, time.sDay, time.sHour, time.sMinute, time.sSecond);
    return TruncateToInt<uint32_t>(inKorea.AddHours(-Limits::KoreaAhead).UnixSeconds());
}
void ListItem_Declare_Siege::Setting(const CastleInfo_2914kM& castle) {
    // The raw name tells below whether the castle has an owner; the other one is already the text
    // for the screen.
    const std::string clan = castle._strGuildName, owner = ClanText(clan);
    const uint32_t start = StampOfWar(castle._stServerTime);
    PlayerLists::ShowClanMark(Image_Symbols, NumberOfMark(castle._iGuildSymbolindex));
    Text_Possession_BangPa->SetText(clan.empty() ? NoneText : owner);
    Text_CastleName->SetText(clan.empty() ? GameMain::GetAutoTranslate("ListItem_Declare_Siege.Setting.48.36")
                                          : owner + GameMain::GetAutoTranslate("ListItem_Declare_Siege.Setting.53.53"));
    // Without this test a stamp of 0 would be shown as a date in 1970.
    Text_SiegeStart_Time->SetText(start != 0 ? DateTimeText(start) : NoneText);
    // The state of the siege comes from the game, not from the record of the castle.
    const bool isUnderSiege = Game().Base_SiegeState == Siege_State::Ing;
    Image_BackImg->SetSpriteName(isUnderSiege ? "Castle_BG_War" : "Castle_BG_Normal");
    // Compares the whole number with one value; it isn't a set of flags.
    ShowPart(Text_Alliance, castle._ui32DeclareInfo == castle.IsAllied);
}
void ListItem_Declare_Siege::OnClickDeclare_Siege() {
    UISoundManager::Play(SoundType::문파성_클릭);
    UIManager::instance->UIOpen(enum_UICon::UICon_Tax);
}
void ListItem_Declare_SiegeDeclare::Setting(const Declare_2914k& clan) {
    PlayerLists::ShowClanMark(Image_Symbols, clan._i32SymbolIndex);
    Text_BangPaName->SetText(ClanText(clan._stGuildName));
    Text_BangPaLeader->SetText(MasterText(clan._stMasterName));
    // Zero and negative amounts get the text for nothing instead of a price.
    const int64_t paid = clan._i64DeclareCost;
    Text_DeclareCost->SetText(paid > 0 ? MoneyText(paid, enum_CostType::Coin) : NoneText);
}

// --- Allies

void ListItem_Alliance_Guild::Clear() {
    Text_GuildName->SetText("");
    Text_MasterName->SetText("");
    // 0 stands for a row without a clan; Setting puts the real number back.
    ui32_GuildUnique = 0;
    Object().SetActive(false);
}
void ListItem_Alliance_Guild::Setting(const Alliance_2914k& clan) {
    // Clear has switched the row off, so each Setting switches it on again.
    Object().SetActive(true);
    Text_GuildName->SetText(ClanText(clan._stGuildName));
    Text_MasterName->SetText(MasterText(clan._stMasterName));
    PlayerLists::ShowClanMark(Image_GuildMark, clan._i32Simbol);
    ui32_GuildUnique = clan._ui32GuildUnique;
    // Kept in the row together with the clan's number, because the page gets the whole row when it
    // is chosen.
    i32Aleady = clan._i32AllianceAleady;
    ShowPart(AskedMark, Alliance_RequestType{i32Aleady} == Alliance_RequestType::Alliance_Request_Cancel);
}
void ListItem_Alliance_Guild::OnClickGuild() {
    // Looks for the page among the parents of the row; a row outside such a page ignores the
    // press.
    if (const auto page = Object().GetComponentInParent<Control_Alliance>()) page->Choose(*this);
}

void ListItem_Alliance_Detail::Clear() {
    Image_CharIcon->SetSprite(nullptr);
    for (const auto& label : {Text_Myungho, Text_Name, Text_Job, Text_Point}) label->SetText("");
    Object().SetActive(false);
}
void ListItem_Alliance_Detail::Setting(const CastleAllianceMember& member) {
    // Body and job are packed into one number, and each is taken out by its own field description.
    const int body = member.Body.In(member._ui32MemberInfo), job = member.Job.In(member._ui32MemberInfo);
    Object().SetActive(true);
    const auto face = UIManager::instance->GetCharProfileImage(body);
    // The label of the name goes along with the face; no other line here writes it.
    PlayerLists::ShowFace(Image_CharIcon, face, std::string(member._strCharName), Text_Name);
    Text_Myungho->SetText(GameNames::GetMyungho(member._i32Myungho));
    Text_Job->SetText(Game().GetJobString(job));
    Text_Point->SetText(ScoreText(uint32_t{member._ui32Contribution}));
}

// --- Guardians of the castle's area

void ListItem_CastleManagement::StateUI_Update(bool isAlive) {
    // Cover and life bar exclude each other: a living guardian shows its bar, a defeated one the
    // cover, with picture and sign in grey.
    ShowPart(Filter, !isAlive);
    ShowPart(Slider_HpGage, isAlive);
    SetGrey(Image_Guardian, !isAlive);
    // The sign on the map is optional; a row without one changes just itself.
    if (OnMap)
        for (const Ref<Image>& part : OnMap->GetComponentsInChildren<Image>(true)) SetGrey(part, !isAlive);
    // A countdown left running would later fill the bar to the top, whatever life the server had
    // told meanwhile.
    if (isAlive) returning.Stop();
}
void ListItem_CastleManagement::Setting_UI_Server(const BangpaCastleBossInfo& guardian) {
    // Just 1 means alive; with another value the row shows the guardian as defeated.
    const bool isAlive = guardian._i32BossLife == 1;
    StateUI_Update(isAlive);
    if (isAlive) return FillBossLife(Slider_HpGage, static_cast<float>(guardian._i32HP));
    const std::string killer = PlayerText(std::string(guardian._strCharName));
    Text_KillUser->SetText(ReplaceAll(Words("UI.SIEGE.MANAGEMENT.1"), "<KILL_USER>", killer));
    // Removes the time of an earlier defeat until ShowRest writes the new one.
    Text_RegenTime->SetText("");
    // The number is the moment of the return, not a duration; ShowRest gets the seconds that are
    // left until then.
    returning.Start(*this, static_cast<uint32_t>(guardian._i32RegenTime), [this](int64_t left) { ShowRest(left); });
}
void ListItem_CastleManagement::ShowRest(int64_t left) {
    // When the time is up, the row doesn't wait for the server: it shows the guardian alive with a
    // full bar. The next message corrects this if the guardian has been hurt.
    if (left <= 0) {
        StateUI_Update(true);
        return FillBossLife(Slider_HpGage, Slider_HpGage->Max());
    }
    const auto [time, units] = GuardianBackText(left);
    CountDown::Write(Text_RegenTime, left, time);
    Text_Units->SetText(units);
}
void ListItem_CastleManagement::Clear() {
    // Ends the calls of ShowRest; Setting_UI_Server starts them again if the guardian is still
    // away.
    returning.Stop();
}
