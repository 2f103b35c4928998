// Windows of draws that are not written yet; a written one takes the place of its entry here.
#include "ui/draws/UICon_Alchemy.h"

#include "engine/NotBuilt.h"
#include "ui/draws/UICon_ConfirmWin_AlchemyProb.h"
#include "ui/draws/UICon_ConfirmWin_FortuneAllSet.h"
#include "ui/draws/UICon_ConfirmWin_FortuneProb.h"
#include "ui/draws/UICon_ConfirmWin_MapaeProb.h"
#include "ui/draws/UICon_ConfirmWin_OptionTradeProb.h"
#include "ui/draws/UICon_ConfirmWin_SinsungProb.h"
#include "ui/draws/UICon_ConfirmWin_SynthesisProb.h"
#include "ui/draws/UICon_Confirm_EntireRegist.h"
#include "ui/draws/UICon_Confirm_GachaProb.h"
#include "ui/draws/UICon_Confirm_SelectionRedraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/stones/UICon_ConfirmWin_GemAllSet.h"
#include "ui/stones/UICon_ConfirmWin_GemOptionProb.h"

// A weak definition gives way when the linker finds an ordinary one of the same function. A
// written window can therefore be added without a clash, even while its entry still stands here.
[[gnu::weak]] void UICon_Alchemy::LoadMatterItemList() {
    NotBuilt("UICon_Alchemy::LoadMatterItemList");
}
// The parameter types are part of the function's identity. If they change in the header, they must
// change here as well, or the entry no longer matches its declaration.
[[gnu::weak]] void UICon_Alchemy::SetExpectationItem(bool, std::span<const int>, const List<bool>&) {
    NotBuilt("UICon_Alchemy::SetExpectationItem");
}
[[gnu::weak]] void UICon_Alchemy::LoadExpectationItem(bool, std::span<const int>) {
    NotBuilt("UICon_Alchemy::LoadExpectationItem");
}
// The parameters have no names because the body uses none of them. The delegate is never called
// from here, so a caller gets no answer.
[[gnu::weak]] void UICon_Confirm_EntireRegist::ConfirmWin(enum_BtnType, Delegate_ConfirmReceive_EntireRegist,
                                                          const List<int>&, ConfirmType, const std::string&,
                                                          const std::string&, const std::string&, const std::string&,
                                                          const std::string&, const std::string&) {
    NotBuilt("UICon_Confirm_EntireRegist::ConfirmWin");
}
// Does nothing but report itself, so no window opens.
[[gnu::weak]] void UICon_Confirm_SelectionRedraw::Open(ConfirmType, int, int) {
    NotBuilt("UICon_Confirm_SelectionRedraw::Open");
}
