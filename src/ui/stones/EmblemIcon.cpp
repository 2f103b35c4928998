#include "ui/stones/EmblemIcon.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Structures.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/GradeGlow.h"

COMPONENT(EmblemIcon, Component,
          FIELDS(Image_Emblem, Image_Bg, Image_BgEff, Text_EmblemName, Text_EmblemOption, Text_Count), ACTIONS())
OPTIONAL(EmblemIcon, Text_EmblemName, Text_EmblemOption) // small ones show only the picture
COMPONENT(EmblemSlotIcon, Component, FIELDS(Images_Slot), ACTIONS())

void EmblemIcon::SetIconOff() {
    Object().SetActive(false);
}

void EmblemIcon::SetGrade(int grade) {
    if (Image_Bg) {
        Image_Bg->SetSprite(
            UIManager::instance->GetSprite("UI_Grade_" + FormatNumber(grade, "D2"), AtlasType::BundleUIAtlas));
        Image_Bg->SetColor(Color::White);
    }
    ShowGradeGlow(Image_BgEff, grade);
}

void EmblemIcon::SetIcon() {
    Object().SetActive(true);
    Image_Emblem->SetSprite(nullptr);
    Image_Emblem->SetColor(Color::White);
    ShowPart(Image_Emblem, false);
    WriteText(Text_EmblemName, "");
    SetGrade(1);
    if (Image_Bg) Image_Bg->SetColor(EmptyPlace);
    ShowPart(Text_Count, false);
}
void EmblemIcon::SetIcon(const _TextData_Emblem& emblemInfo) {
    auto picture = UIManager::instance->GetSprite(emblemInfo.strIcon, AtlasType::BundleIconAtlas);
    if (!picture) // an emblem without a picture shows the tablet of its grade
        picture =
            UIManager::instance->GetSprite(fmt::format("Mapae00{}01", emblemInfo.iRank - 1), AtlasType::BundleMapae);
    Image_Emblem->SetSprite(picture);
    Image_Emblem->SetColor(Color::White);
    ShowPart(Image_Emblem, true);
    WriteText(Text_EmblemName, emblemInfo.strName);
    SetGrade(emblemInfo.iRank);
}
void EmblemIcon::SetIcon(const _TextData_Emblem& emblemInfo, int count) {
    Object().SetActive(true);
    SetIcon(emblemInfo);
    WriteText(Text_Count, ToText(count));
    ShowPart(Text_Count, count > 0);
}

void EmblemIcon::SetIcon(const ItemInfo_New& itemInfo, int slotIdx) {
    const int shape = ToInt(itemInfo.GetEmblemShape(slotIdx)), rank = ToInt(itemInfo.GetEmblemRank(slotIdx));
    const int option = itemInfo.GetEmblemOptionSubIdx(slotIdx);
    if (shape == 0) return SetIconOff();
    if (option == 0) return ShowFreeSlot(shape);
    const TextData_Emblem& emblems = TextDataHolder::GetTextData_EmblemInfo();
    const _TextData_Emblem* emblem = emblems.GetEmblemInfo(shape, rank);
    if (!emblem) return SetIconOff();
    Object().SetActive(true);
    SetIcon(*emblem);
    const auto* gives = emblems.GetOptionInfo(shape, rank, option);
    const std::string text = gives ? TextData_ItemInfo::GetStatData(gives->iMainOption, gives->iValue) : "";
    // Without the emblem's name, the value has a line of its own.
    WriteText(Text_EmblemOption, Text_EmblemName ? text : ReplaceAll(text, " + ", "\n+ "));
}
void EmblemIcon::ShowFreeSlot(int shape) {
    Object().SetActive(true);
    static const char* const names[] = {"", "Tiger", "Haetae", "Dragon", "Turtle"};
    Image_Emblem->SetSprite(UIManager::instance->GetSprite(
        std::string("Emblem_") + (shape <= EmblemShapes ? names[shape] : ""), AtlasType::BundleIconAtlas));
    Image_Emblem->SetColor(Color::White.WithAlpha(0.4f));
    ShowPart(Image_Emblem, true);
    const std::string fits = GameMain::GetTranslationFile("UI.EMBLEM.SLOT.TYPE." + ToText(shape));
    WriteText(Text_EmblemName, fits);
    WriteText(Text_EmblemOption, Text_EmblemName ? "" : fits);
    SetGrade(1);
}

void EmblemSlotIcon::SetIcon(const ItemInfo_New& itemInfo) {
    for (int i = 0; i < Images_Slot.Count(); ++i) {
        int shape = ToInt(itemInfo.GetEmblemShape(i));
        Images_Slot[i]->SetColor(Colors.Has(shape - 1) ? Colors[shape - 1] : Color::Black);
    }
}
