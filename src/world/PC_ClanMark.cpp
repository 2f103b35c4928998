// The mark of the clan, beside the name and on the flag of the mount.
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/rules/ClanStanding.h"
#include "map/FlagMarkShaderTest.h"
#include "world/FieldNews.h"
#include "world/ModelSocket.h"
#include "world/PC.h"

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
    const bool hasMark = munpaInfo->MunpaSymbolInfo._i32SymbolIndex != 0;
    ShowPart(MunpaParent, hasMark);
    if (!hasMark) return DrawMunpaFlag();         // it is still that of a clan that he has left
    isMarkSetting = Object().ActiveInHierarchy(); // the mark of a hidden player is drawn when he is shown
    if (isMarkSetting) DrawMunpaMark();
}

void PC::DrawMunpaMark() {
    Game().SetMunpaIcon(munpaInfo->MunpaSymbolInfo, MunpaMark, MunpaMarkBg, [him = Ref<PC>(this)] {
        if (him) him->DrawMunpaFlag();
    });
    DrawMunpaFlag();
}

void PC::DrawMunpaFlag() {
    if (!IsHorse() || !_FlagModelSocket) return;
    const bool isSeen = _FlagModelSocket->_Model != nullptr;
    if (isSeen != HasFlag()) return FlagAppear(); // he has joined a clan or left it
    if (auto flag = _FlagModelSocket->Object().GetComponentInChildren<FlagMarkShaderTest>(true)) PutMarkOn(*flag);
}
void PC::PutMarkOn(FlagMarkShaderTest& flag) const {
    const bool hasMark = munpaInfo && munpaInfo->MunpaSymbolInfo._i32SymbolIndex != 0;
    if (hasMark)
        flag.ChangeMark(MunpaMark, MunpaMarkBg, MunpaMark->GetColor(), MunpaMarkBg->GetColor());
    else
        flag.Clear();
}
