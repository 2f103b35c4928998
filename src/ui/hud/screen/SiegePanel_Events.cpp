// Events of a siege: the player sees and hears them. What they change on the map stands in
// handlers/castles/SiegeInfo.cpp.
#include "ui/hud/screen/SiegePanel.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/ClanText.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
using enum Siege_State;

// How an event is announced to the player.
struct SiegeEvent {
    // Null for an event that isn't announced; SiegeMap_Msg then stops before any text or sound.
    const char* Text = nullptr;
    bool CanRepeatAtOnce = true; // the same text may be told again without a pause
    bool BySide = false;         // good for the attackers, bad for the defenders
    CastleMsg_ImgType Picture = CastleMsg_ImgType::None;
    // The sound of a voice for each side.
    const char *ToAttackers = nullptr, *ToDefenders = nullptr, *ToOthers = nullptr;
};
SiegeEvent EventOf(Siege_State state) {
    constexpr const char* Broken = "f_voice_yuwol_30_2";
    // What the fall of any gate has in common: it favours the attackers, and all sides hear the
    // same voice. Only the text and, for some gates, the picture differ.
    const auto gate = [&](const char* text, CastleMsg_ImgType picture = CastleMsg_ImgType::None) {
        return SiegeEvent{.Text = text,
                          .BySide = true,
                          .Picture = picture,
                          .ToAttackers = Broken,
                          .ToDefenders = Broken,
                          .ToOthers = Broken};
    };
    switch (state) {
    case Eve: return {.Text = "UI.SIEGE.STATE.MSG.2"};
    case Ing:
        return {
            .Text = "UI.SIEGE.STATE.MSG.3", .ToAttackers = "f_voice_yuwol_27_1", .ToDefenders = "f_voice_yuwol_28_1"};
    case Msg: return {.Text = "UI.SIEGE.STATE.MSG.1"};
    case CastleGate_Broken_OutSide: return gate("UI.SIEGE.STATE.MSG.4");
    case CastleGate_Broken_InSide: return gate("UI.SIEGE.STATE.MSG.5");
    case Create_CastleTower:
        return {.Text = "UI.SIEGE.STATE.MSG.6",
                .BySide = true,
                .ToAttackers = "f_voice_yuwol_31",
                .ToDefenders = "f_voice_yuwol_32"};
    case CastleGate_SouthBroken: return gate("UI.SIEGE.STATE.MSG.13", CastleMsg_ImgType::CastleGate_South);
    case CastleGate_NorthBroken: return gate("UI.SIEGE.STATE.MSG.15");
    case CastleGate_EastBroken: return gate("UI.SIEGE.STATE.MSG.14", CastleMsg_ImgType::CastleGaate_Eest);
    case Castle_FreeForAll: return {.Text = "UI.SIEGE.FREE.FOR.ALL", .CanRepeatAtOnce = false};
    case CastleTower_Broken: return {.Text = "UI.SIEGE.STATE.MSG.7"};
    case CastleDefence_Win: return {.Text = "UI.SIEGE.STATE.MSG.8"};
    case CastleDraw: return {.Text = "UI.SIEGE.STATE.MSG.10"};
    case CastleStolen: return {.Text = "UI.SIEGE.STATE.MSG.11", .CanRepeatAtOnce = false};
    // Ready and End land here, among others. They have no announcement, but SiegeMap_Msg has done
    // its resets by then.
    default: return {};
    }
}

// True if the siege is won, lost or drawn by that event.
bool Decides(Siege_State news) {
    // Relies on the order of Siege_State: a value placed behind CastleTower_Broken counts as a
    // decision, too, and would end the panel's clock.
    return news >= CastleTower_Broken;
}
} // namespace

// The effect depends on the event alone, not on the player's side. Whatever is neither a draw nor
// a stolen castle is shown as a win.
static void TellSiegeEnd(Siege_State news, const std::string& text) {
    const CastleMsg_EffType end = news == CastleDraw     ? CastleMsg_EffType::Draw
                                  : news == CastleStolen ? CastleMsg_EffType::Lose
                                                         : CastleMsg_EffType::Win;
    UIManager::instance->Confirm_CastleEndMsg(end, text);
}
static void TellSiegeEvent(const SiegeEvent& event, const std::string& text) {
    UIManager& windows = *UIManager::instance;
    // While the interface is hidden, the event passes without text and without sound.
    if (!windows.Object().ActiveSelf()) return;
    const int side = SiegeRules::SideOfPlayer();
    const bool attacks = side == SiegeRules::Attackers, defends = side == SiegeRules::Defenders;
    // When a gate falls, attackers get Win, defenders Lose and onlookers Draw. An event that
    // favours nobody, such as Eve, is Draw for all.
    const CastleMsg_EffType effect = event.BySide && attacks   ? CastleMsg_EffType::Win
                                     : event.BySide && defends ? CastleMsg_EffType::Lose
                                                               : CastleMsg_EffType::Draw;
    if (!text.empty()) windows.Confirm_CastleMsg(text, event.CanRepeatAtOnce, effect, event.Picture);
    // A null voice means silence: at the start of the fight attackers and defenders each hear
    // their own, while onlookers hear none.
    if (const char* voice = attacks ? event.ToAttackers : defends ? event.ToDefenders : event.ToOthers)
        Game().SoundEffect(voice);
}

void SiegePanel::SiegeMap_Msg(Siege_State news, const std::string& munpaName) {
    if (IsFreeForAll(news)) Screen().Free_For_All_TimeOut();
    // A new siege, or the end of the old one, lets progress messages start the clock again. This
    // stands before the return for events without a text, since End has none.
    if (news == Eve || news == Ing || news == End) isDecided = false;
    // ShowGates only ever turns the pictures grey, so this is where they get their colours back.
    if (news == Eve || news == Ing)
        for (const Ref<Image>& gate : {Image_SouthCastleGate, Image_EastCastleGate, Image_NorthCastleGate})
            SetGrey(gate, false); // it may have fallen in the last siege

    const SiegeEvent event = EventOf(news);
    if (!event.Text) return;
    // Events without a clan pass an empty name, as ShowStageNow does.
    const std::string text = ReplaceAll(Words(event.Text), "<BANGPA_NAME>", ClanText(munpaName));
    // On other maps even a decision is told like an ordinary event, and neither isDecided nor the
    // panel changes.
    if (!Decides(news) || !IsOnCastleMap()) return TellSiegeEvent(event, text);
    // Must be set before SiegeTimeOff, which then leaves the time empty instead of writing
    // NoneText. It also keeps later progress messages from starting the clock again.
    isDecided = true;
    SiegeTimeOff();
    WriteText(Text_SiegeTab, Words("UI.MAIN.SIEGE.DECIDED"));
    TellSiegeEnd(news, text);
    constexpr float Pause = 3; // so that the player has read how it ended
    // The step is found by its name, so the string has to go on matching the screen's operation
    // that leads to DelayMsg.
    Screen().After("DelayMsg", Pause);
}

void SiegePanel::DelayMsg() {
    UIManager::instance->Confirm_CastleMsg(Words("UI.SIEGE.ENDWARP.MSG.1"), true, CastleMsg_EffType::None,
                                           CastleMsg_ImgType::None);
}
void SiegePanel::TestCastleMsg() {
    UIManager::instance->Confirm_CastleMsg(GameMain::GetAutoTranslate("BaseScreenUI.TestCastleMsg.4148.46"), true,
                                           CastleMsg_EffType::Win, CastleMsg_ImgType::None);
}
