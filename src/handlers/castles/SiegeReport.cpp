// Shows at the end of a siege what it has brought the player.
#include "protocol/SiegeReport.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "ui/framework/UIManager.h"

static void ReceiveReport(const SP_SIEGE_REPORT& packet) {
    const std::string heading = Localization::Say(packet.strHeading.Text());
    std::string deeds = Localization::Say(packet.strDeeds.Text());
    // A pay of 0 adds no line. Any other amount is added to the deeds, so it appears in whichever
    // window is chosen below.
    if (const int pay = packet.i32ArmyPay)
        deeds += "\n" + GameMain::GetTranslationFile("UI.SIEGE.REPORT.ARMY_PAY", "<COINS>",
                                                     MoneyText(pay, enum_CostType::Coin));
    // Without coins, experience or an item, a plain notice is enough. Army pay doesn't count here,
    // since the text already tells it: a report with only army pay still ends in the notice.
    if (packet.i64Coins == 0 && packet.i64Exp == 0 && packet.i32Item == 0)
        return GameScreen::Notice(deeds, {}, heading);
    RewardThings things;
    // Item number 0 means no item, so the list stays empty when only coins or experience were won.
    if (packet.i32Item != 0) things.Add(packet.i32Item, packet.i32ItemCount);
    UIManager::instance->ConfirmWin_Reward({._strMainTitle = heading,
                                            ._strSubTitle = deeds,
                                            .Things = things,
                                            ._lExp = packet.i64Exp,
                                            ._Dic_Cost = {{enum_CostType::Coin, packet.i64Coins}}});
}
static const Receives<ReceiveReport> siegeReport;
