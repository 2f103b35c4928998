/*
 * Passes the server's answers about relics to the window that shows them. A restored part goes to
 * the older board if that one is taking an answer, and otherwise to the newer window; the climax
 * goes to the newer window and an offering to the older one.
 */
#include "ui/growth/relics/RelicAnswers.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/growth/relics/UICon_Relics.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicUIContainer.h"

static Ref<RelicUIContainer> OlderRelics() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    // Empty if there are no older windows.
    return older ? older->RelicUIContainer_ : Ref<RelicUIContainer>();
}
static void ShowTry(const SP_RELICS_OPEN& answer, int before) {
    if (const Ref<UICon_Relics> window = RelicWindow()) window->ReceiveEnchantResult(answer, before);
}

void RelicAnswers::ShowRestored(const SP_RELICS_OPEN& answer, int before) {
    const auto older = OlderRelics();
    const auto board = older ? older->RegistCon : Ref<RelicRegistCon>();
    // The board gets the code of a refusal too, so this returns before TellRefusal.
    if (board && board->TakesAnswer())
        return board->SetRestoreResult(answer.i32RelicsIndex, answer.i32Result, before != 0);
    if (answer.i32Result != SUCCESS) TellRefusal(answer.i32Result);
    ShowTry(answer, before);
}
void RelicAnswers::ShowClimax(const SP_RELICS_OPEN& answer) {
    if (answer.i32Result == ENUM_ALL_ERROR_RELICS_FAIL)
        ToastWords("UI.RELIC_CLIMAX.FAIL"); // only the climax has failed; the relic stays restored
    else if (answer.i32Result != SUCCESS)
        TellRefusal(answer.i32Result);
    // The window gets the answer even after a failure or a refusal.
    ShowTry(answer, 0);
}
void RelicAnswers::ShowOffered() {
    const auto older = OlderRelics();
    if (older && older->OblationCon) older->OblationCon->SetOblationResult();
}
