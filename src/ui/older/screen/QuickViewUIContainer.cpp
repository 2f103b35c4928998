/*
 * Shows what a blessing adds and how much of it is left, in a panel that closes with the next tap.
 * Opening arranges that tap, switches the panel on and then fills it. News about coins fills it
 * again while it is open. The numbers are read from the game each time, and nothing is kept here.
 */
#include "ui/older/screen/QuickViewUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/World.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(QuickViewUIContainer, Component, FIELDS(DangunQuickViewGObj, Text_DangunContentVar, Text_DangunLeft),
          ACTIONS(OpenDangunQuickView, Close, CashShopOpen))

void QuickViewUIContainer::_QuickViewOpen() {
    // Close is passed as a string, so whoever renames the method must change it here too.
    Game().PlayUIManager_->CloseWithNextTap(*this, "Close");
    DangunQuickViewGObj->SetActive(true);
}
void QuickViewUIContainer::OpenDangunQuickView() {
    _QuickViewOpen();
    ShowDangun();
}
static const bool blessingIsUsed = News::Hears(Refresh::Coins, [] {
    if (const auto view = OpenedOlder(&PlayUIManager::QuickViewUIContainer_)) view->ShowDangun();
});
void QuickViewUIContainer::ShowDangun() {
    // With none left, both lines show the percentage for 0 and the text below says that there is
    // no blessing.
    const bool isBlessed = Game().dangun >= 1;
    const std::string more = PercentText(isBlessed ? SP_Dangun::MoreOfKill : 0);
    Text_DangunContentVar->SetText(more + "\n" + more); // experience, and items
    Text_DangunLeft->SetText(GameMain::GetTranslationFile(isBlessed ? "UI.DANGUN.LEFT" : "UI.DANGUN.NONE", "<COUNT>",
                                                          PriceLook::HeldText(Game().dangun, enum_CostType::Null)));
}
void QuickViewUIContainer::Close() {
    DangunQuickViewGObj->SetActive(false);
    Object().SetActive(false);
}

void QuickViewUIContainer::CashShopOpen() {
    OlderNotice(GameMain::GetAutoTranslate("QuickViewUIContainer.CashShopOpen.38.70"));
}
