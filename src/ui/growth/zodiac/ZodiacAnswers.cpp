/*
 * Passes results about zodiac stones on to the window and its panels. Each function looks its
 * target up at the time of the call and does nothing to it if it is not there, since the player
 * may have closed the window before the answer came. The stones themselves are not stored here;
 * the panels read the game's data when they redraw.
 */
#include "ui/growth/zodiac/ZodiacAnswers.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "protocol/Growth.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/draws/ShownDraw.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacEffectCon.h"
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"

// The result can be empty, so callers test it before use.
template <typename Part>
static Ref<Part> PartOfZodiacs() {
    return PartOf<Part>(enum_UICon::UICon_ZodiacStone);
}

void ZodiacAnswers::ShowHeld() {
    if (const auto window = Opened<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone)) window->RefreshList();
}
// A refusal is logged and told to the player, and an open draw window is closed, because there is
// no result for it to show. Otherwise the made stones go to the draw window and then to the panel.
void ZodiacAnswers::ShowJoined(const SP_ZODIACSTONE_COMBINE& answer) {
    if (answer.i32Result != 0) {
        Log::Info("십이지패 합성 실패. 결과 인덱스: {}", int{answer.i32Result});
        TellRefusal(answer.i32Result);
        if (const auto draw = Opened<UICon>(enum_UICon::UICon_Gacha)) draw->Close();
        return;
    }
    const std::vector<int> made(answer.i32CombineIndex.begin(), answer.i32CombineIndex.end());
    const auto panel = PartOfZodiacs<ZodiacSynthesisCon>();
    // Handed to the draw window, so that another synthesis can be started from there.
    const auto again = [panel] {
        if (panel) panel->Synthesis();
    };
    UIManager::instance->Confirm_Gacha({.enGacha_Type = GachaType::ZODIAC,
                                        ._SummonType = SummonType::Synthesis,
                                        .iReusltList = List<int>(made.begin(), made.end()),
                                        ._GachaReceive = again,
                                        .JoinedOn = panel});
    if (panel) panel->SynthesisNetworkResult(made);
}

void ZodiacAnswers::CelebrateMounting(const List<int>& slots) {
    Game().SoundEffect("Sound_Twelve_Equip");
    if (const auto window = Opened<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone))
        for (int slot : slots) window->SetEquipEffect(slot);
}
void ZodiacAnswers::ShowCrest() {
    const auto effects = PartOfZodiacs<ZodiacEffectCon>();
    if (!effects) return;
    // Registered gives 0 when the crest was taken off; then only the text is refreshed, without
    // sound or effect.
    if (Zodiac::Registered(Zodiac::Crest) != 0) effects->GahoRegistEffectOnOff();
    effects->SetGahoInfo();
}
void ZodiacAnswers::ShowMounted() {
    if (const auto effects = PartOfZodiacs<ZodiacEffectCon>()) effects->AllAutoEquipResult();
}
void ZodiacAnswers::ShowSlot(int result, int slot, bool hasRisen) {
    if (const auto slots = PartOfZodiacs<ZodiacStoneSlotCon>()) slots->EnchantNetworkResult(result, slot, hasRisen);
}
