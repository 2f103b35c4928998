/*
 * Gives the castle handlers their windows, the announcement, castle names and the time. Windows
 * are looked up again at each call, so a handler must check for null before it uses one.
 */
#include "handlers/castles/Battles.h"

#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/siege/UICon_QuickCastle.h"

Ref<UICon_Castle> CastleWindow() {
    return Visible<UICon_Castle>(enum_UICon::UICon_Castle);
}
Ref<UICon_QuickCastle> QuickCastle() {
    return Visible<UICon_QuickCastle>(enum_UICon::UICon_QuickCastle);
}

void Announce(const std::string& text) {
    UIManager::instance->Confirm_BossAppearMsg(text);
}

std::string NameOfCastle(int castle) {
    const auto* row = TextDataHolder::GetTextData_CastleInfo_New().Find(castle);
    return row ? row->Name() : "";
}

uint32_t Now() {
    return Game().GetTImestampNowRealTime();
}
