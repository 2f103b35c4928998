/*
 * Lets the player tick how a castle's income is divided, and sends the choice after a further
 * question. currentSet holds the tick and decides whether the confirm button is lit; restsUntil
 * holds back the next order for a while after one was sent. ClickConfirm checks both before it
 * asks, and ConfirmPrepare sends the order, starts the rest and closes the window. Open resets
 * neither of them.
 */
#include "ui/castles/taxes/UICon_Confirm_Distribution.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "requests/NetworkMain.h"
#include "ui/castles/taxes/ShareTexts.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_Confirm_Distribution, UICon,
          FIELDS(_Text_Title, _Text_Content, _Text_Warnning, _Text_MasterOnly, _Text_Equality, Obj_checkMark,
                 _Image_CoolTime, _Image_Confirm, _fCoolTime, Text_MasterSum, Text_EachSum, Text_Rest),
          ACTIONS(ClickCheckBox, ClickConfirm))

void UICon_Confirm_Distribution::Open(int iCastleIndex) {
    _iCastleIndex = iCastleIndex;
    const std::pair<Ref<Text>, const char*> texts[] = {{_Text_Title, "UI.MUNPA_DISTRIBUTION.TITLE"},
                                                       {_Text_Content, "UI.MUNPA_DISTRIBUTION.CONTENT"},
                                                       {_Text_Warnning, "UI.MUNPA_DISTRIBUTION.WARNNING"},
                                                       {_Text_MasterOnly, "UI.MUNPA_DISTRIBUTION.MASTER_ONLY"},
                                                       {_Text_Equality, "UI.MUNPA_DISTRIBUTION.EQUALITY"}};
    for (const auto& [label, key] : texts) label->SetText(Words(key));
    for (const Ref<Text>& label : {_Text_MasterOnly, _Text_Equality}) label->Object().Rectangle()->RebuildNow();
    ShowSums();
    SetLit(_Image_Confirm, currentSet != PrepareSet::None);
    UICon::Open();
    // An earlier run is stopped first, or two would draw on the same image after a second opening.
    // Since restsUntil is a point in time, the new run takes up the rest where it stands.
    Stop(resting);
    Start(resting, RunDown(_Image_CoolTime, restsUntil, _fCoolTime));
}

// Any index but HomeCastle reads the record of the world castle. Without a record both sums are 0
// and all three lines stay empty.
void UICon_Confirm_Distribution::ShowSums() {
    const auto castle = _iCastleIndex == HomeCastle ? Game()._MunpaCastleData : Game()._MunpaWorldCastleData;
    const int64_t coins = castle ? castle->i64UseYepjeonBalance : 0, diamonds = castle ? castle->i64UseDiaBalance : 0;
    const std::string each = ShareTexts::ForEach(coins, diamonds);
    Text_MasterSum->SetText(ShareTexts::Sum(coins, diamonds));
    Text_EachSum->SetText(each);
    Text_Rest->SetText(each.empty() ? "" : ShareTexts::AboutRest(ShareTexts::Members()));
}

// A second press on the ticked box takes the tick away, and a press on another box moves it. The
// marks have to lie in Obj_checkMark in the order of PrepareSet's numbers, since their index is
// compared with it.
void UICon_Confirm_Distribution::ClickCheckBox(int type) {
    const PrepareSet wanted = static_cast<PrepareSet>(type);
    currentSet = wanted == currentSet ? PrepareSet::None : wanted;
    for (int i = 0; i < Obj_checkMark.Count(); ++i) ShowPart(Obj_checkMark[i], i == ToInt(currentSet));
    SetLit(_Image_Confirm, currentSet != PrepareSet::None);
}

void UICon_Confirm_Distribution::ClickConfirm() {
    if (TellIfResting(restsUntil, "UI.SIEGE.ERROR.MSG.19")) return;
    if (currentSet == PrepareSet::None) return ToastWords("UICon_Confirm_Distribution.ClickConfirm.73.60");
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &UICon_Confirm_Distribution::ConfirmPrepare},
                                          GameMain::GetAutoTranslate("UICon_Confirm_Distribution.ClickConfirm.77.82"));
}
void UICon_Confirm_Distribution::ConfirmPrepare(bool _bConfirm) {
    // The choice is read at the yes and not when the question was opened, so it is tested again.
    if (!_bConfirm || currentSet == PrepareSet::None) return;
    Game().networkMain->SendMunpaCastleTariffDistribution(_iCastleIndex, ToInt(currentSet));
    restsUntil = Clock::RealTime() + _fCoolTime;
    Close();
}
