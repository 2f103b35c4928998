/*
 * Hides the language button when the next language is the current one. A click stores the next
 * language first, and only then rewrites the label and goes to the server selection.
 */
#include "ui/login/LocManager.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "ui/login/enum_Translate_Format.h"

COMPONENT(LocManager, Component, FIELDS(Text_Loc), ACTIONS(ClickLoc))

void LocManager::Started() {
    Object().SetActive(Localization::Next() != Localization::Language());
    SetLocBtn();
}
void LocManager::SetLocBtn() {
    if (Text_Loc) Text_Loc->SetText(Localization::Label());
}

void LocManager::ClickLoc() {
    Localization::Choose(Localization::Next());
    SetLocBtn();
    Game().GoServerSelect();
}

std::string LocManager::GetTransltaionString(enum_Translate_Format format) {
    static const List<std::string> names = Split(TranslateFormatNames, ", ");
    // The enum's value is the index in the split list, so both must keep the same order.
    const std::string& name = names[ToInt(format)];
    // For example, "Hit__PER_" becomes "Hit(%)" and "No__P_1" becomes "No.1".
    return Words(ReplaceAll(ReplaceAll(ReplaceAll(name, "__PER_", "(%)"), "__P_", "."), "____", "_"));
}
