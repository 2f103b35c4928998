/*
 * Announces the end of a siege with its text and the matching effect, then closes after five
 * seconds. AutoCastleEnd calls the base class's Close directly, because the override here does
 * nothing.
 */
#include "ui/castles/notices/UICon_Confirm_CastleEnd.h"

#include "engine/ClassInfo.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "map/MapManage.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

COMPONENT(UICon_Confirm_CastleEnd, UICon, FIELDS(Text_CastleEndMsg, WinEffect, LoseEffect, DrawEffect),
          ACTIONS(AutoCastleEnd))

void UICon_Confirm_CastleEnd::Set(CastleMsg_EffType end, const std::string& strMsg) {
    using enum CastleMsg_EffType;
    if (!TextDataHolder::GetTextData_Define().HasSieges()) return;
    ComeIntoView(Object());
    // The effects for victory are only shown to players who fought there.
    const CastleMsg_EffType shown = end == Win && !IsOnCastleMap() ? Draw : end;
    // Each effect is set on or off, so one left from an earlier siege disappears. None hides all
    // three.
    ShowPart(WinEffect, shown == Win);
    ShowPart(LoseEffect, shown == Lose);
    ShowPart(DrawEffect, shown == Draw);
    // For None the former text is left as it was.
    if (end != None) WriteText(Text_CastleEndMsg, strMsg);
    After("AutoCastleEnd", 5);
}
void UICon_Confirm_CastleEnd::AutoCastleEnd() {
    UICon::Close();
}
