// The mark of the clan, beside the name and on the flag of the mount.
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/ClanMark.h"
#include "game/Settings.h"
#include "game/rules/ClanStanding.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/TextColours.h"
#include "map/FlagMarkShaderTest.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/Sockets.h"
#include "world/field/FieldObjectManage.h"

void PC::MakeUpForMark() {
    if (!MunpaParent) return; // made without a template
    if (!munpaInfo) {
        ShowPart(MunpaParent, false);
        ShowPart(MunpaAllinace, false);
        return;
    }
    if (isMarkSetting || munpaInfo->MunpaUnique == 0) return;
    ShowRelation();
    DrawMunpaMark();
    isMarkSetting = true;
}

void PC::ShowRelation() {
    const char* flag = nullptr;
    switch (StandingOfClan(munpaInfo->MunpaUnique)) {
    case ClanStanding::Enemy: flag = "Munpa_Oppositionflag"; break;
    case ClanStanding::Ally: flag = "Munpa_Allianceflag"; break;
    case ClanStanding::Own: flag = "Munpa_Friendlyflag"; break;
    case ClanStanding::Stranger: break;
    }
    if (flag) MunpaAllinace->SetSpriteName(flag);
    ShowPart(MunpaAllinace, flag && myType != CharacterType::YOU);
}

void PC::SetMunpaMark() {
    FieldNews::RoleChanged.Fire(*this); // killers of the player's own clan are no danger
    ShowPart(MunpaAllinace, false);
    if (!munpaInfo) {
        ShowPart(MunpaParent, false);
        Log::Info("MunpaInfo Is Null");
        return;
    }
    ShowRelation();
    const stMunpaSymbolInfo& symbol = munpaInfo->MunpaSymbolInfo;
    ShowPart(MunpaParent, symbol._i32SymbolIndex != 0);
    if (symbol._i32SymbolIndex == 0) return DrawMunpaFlag(); // it still shows the mark of a clan that he has left
    if (ClanMark::DrawKnown(symbol._wMunpaCustum, MunpaMark, MunpaMarkBg)) return DrawMunpaFlag();
    isMarkSetting = Object().ActiveInHierarchy(); // a hidden player can't load a mark
    if (!isMarkSetting) return;
    DrawMunpaMark();
}

void PC::DrawMunpaMark() {
    std::string custom = munpaInfo->MunpaSymbolInfo._wMunpaCustum;
    if (ClanMark::IsName(custom)) {
        Start(MunpaMarkDownload(custom));
        return;
    }
    ClanMark::DrawPreset(munpaInfo->MunpaSymbolInfo, MunpaMark, MunpaMarkBg);
    DrawMunpaFlag();
}

void PC::DrawMunpaFlag() {
    if (!IsHorse() || !isFlagOn || !_FlagModelSocket) return;
    if (auto flag = _FlagModelSocket->Object().GetComponentInChildren<FlagMarkShaderTest>(true)) PutMarkOn(*flag);
}
void PC::PutMarkOn(FlagMarkShaderTest& flag) const {
    const bool hasMark = munpaInfo && munpaInfo->MunpaSymbolInfo._i32SymbolIndex != 0;
    if (hasMark)
        flag.ChangeMark(MunpaMark, MunpaMarkBg, MunpaMark->GetColor(), MunpaMarkBg->GetColor());
    else
        flag.Clear();
}

Routine PC::MunpaMarkDownload(std::string mark) {
    co_await Finished(Start(ClanMark::Download(mark)));
    const std::string now = munpaInfo ? munpaInfo->MunpaSymbolInfo._wMunpaCustum.Text() : "";
    if (now != mark) co_return; // the clan has changed it meanwhile
    if (!ClanMark::DrawKnown(mark, MunpaMark, MunpaMarkBg))
        ClanMark::DrawPreset(munpaInfo->MunpaSymbolInfo, MunpaMark, MunpaMarkBg);
    DrawMunpaFlag();
}
