#include "ui/castles/notices/UICon_Confirm_CastleEnd.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "map/MapManage.h"
#include "ui/castles/CastleViews.h"

COMPONENT(UICon_Confirm_CastleEnd, UICon, FIELDS(Text_CastleEndMsg, WinEffect, LoseEffect, DrawEffect),
          ACTIONS(AutoCastleEnd))

void UICon_Confirm_CastleEnd::Set(int iType, const std::string& strMsg) {
    if (CastleViews::AreOff()) return;
    Object().SetActive(true);
    // The effects for victory are only shown to players who fought there.
    const int end = iType == Won && !IsOnCastleMap() ? Undecided : iType;
    ShowPart(WinEffect, end == Won);
    ShowPart(LoseEffect, end == Lost);
    ShowPart(DrawEffect, end == Undecided);
    if (iType >= Won && iType <= Undecided) WriteText(Text_CastleEndMsg, strMsg);
    After("AutoCastleEnd", 5);
}
void UICon_Confirm_CastleEnd::AutoCastleEnd() {
    Object().SetActive(false);
    UICon::Close();
}
