#include "ui/login/LocManager.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "ui/login/enum_Translate_Format.h"

COMPONENT(LocManager, Component, FIELDS(Text_Loc), ACTIONS(ClickLoc))

static constexpr const char *Korean = "Korean", *Japanese = "Japanese";

void LocManager::Started() {
    Object().SetActive(Localization::Has(Japanese));
    SetLocBtn();
}
void LocManager::SetLocBtn() {
    if (!Text_Loc) return;
    Text_Loc->SetText(Localization::Language() == Korean ? GameMain::GetAutoTranslate("LocManager.SetLocBtn.223.29")
                                                         : GameMain::GetAutoTranslate("LocManager.SetLocBtn.227.29"));
}

void LocManager::ClickLoc() {
    Localization::Choose(Localization::Language() == Korean ? Japanese : Korean);
    SetLocBtn();
    Game().GoServerSelect();
}

std::string LocManager::GetTransltaionString(enum_Translate_Format format) {
    static const List<std::string> names = Split(TranslateFormatNames, ", ");
    const std::string& name = names[ToInt(format)];
    return GameMain::GetTranslationFile(
        ReplaceAll(ReplaceAll(ReplaceAll(name, "__PER_", "(%)"), "__P_", "."), "____", "_"));
}
