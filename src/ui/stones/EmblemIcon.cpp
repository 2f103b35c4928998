/*
 * Draws emblems in two ways: EmblemIcon shows one emblem or slot with picture, texts and grade,
 * and EmblemSlotIcon only colours an item's slots by shape. The SetIcon variants and ShowFreeSlot
 * describe what they want as a Look and pass it to Show, which writes each part anew, so a reused
 * icon keeps nothing of its former content. Slots that have no shape, or whose emblem isn't in the
 * table, are hidden instead.
 */
#include "ui/stones/EmblemIcon.h"

#include "art/EmblemAnimals.h"
#include "engine/Numbers.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "protocol/Structures.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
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
        Image_Bg->SetSprite(GradeBack(grade));
        // Back to white, since the empty icon tints this same image.
        Image_Bg->SetColor(Color::White);
    }
    ShowGradeGlow(Image_BgEff, grade);
}

// The defaults describe an empty place, so callers name only what differs from it.
struct EmblemIcon::Look {
    std::shared_ptr<Sprite> Picture = nullptr; // null for an empty place
    Color PictureColor = Color::White;
    std::string Name = "", Option = "";
    int Grade = 1, Count = 0;
};
void EmblemIcon::Show(const Look& look) {
    Object().SetActive(true);
    Image_Emblem->SetSprite(look.Picture);
    Image_Emblem->SetColor(look.PictureColor);
    ShowPart(Image_Emblem, look.Picture != nullptr);
    WriteText(Text_EmblemName, look.Name);
    WriteText(Text_EmblemOption, look.Option);
    SetGrade(look.Grade);
    WriteText(Text_Count, CountInCorner(look.Count, CornerOf::Piece));
    // A count of 0 hides the text, which is how icons for an item's slot go without a number.
    ShowPart(Text_Count, look.Count > 0);
}

static std::shared_ptr<Sprite> PictureOf(const _TextData_Emblem& emblem) {
    return PictureOfPiece(emblem.strIcon, emblem.iRank);
}
void EmblemIcon::SetIcon() {
    Show({});
    // Must follow Show, because SetGrade inside it paints the background white.
    if (Image_Bg) Image_Bg->SetColor(EmptyPlace);
}
void EmblemIcon::SetIcon(const _TextData_Emblem& emblemInfo, int count) {
    Show({.Picture = PictureOf(emblemInfo), .Name = emblemInfo.strName, .Grade = emblemInfo.iRank, .Count = count});
}

void EmblemIcon::SetIcon(const ItemInfo_New& itemInfo, int slotIdx) {
    const int shape = ToInt(itemInfo.GetEmblemShape(slotIdx)), rank = ToInt(itemInfo.GetEmblemRank(slotIdx));
    const int option = itemInfo.GetEmblemOptionSubIdx(slotIdx);
    // Shape 0 is a closed slot and hides the icon. A shape with option 0 is open but free, and
    // shows what fits. Only with both set is there an emblem to look up.
    if (shape == 0) return SetIconOff();
    if (option == 0) return ShowFreeSlot(shape);
    const TextData_Emblem& emblems = TextDataHolder::GetTextData_EmblemInfo();
    const _TextData_Emblem* emblem = emblems.GetEmblemInfo(shape, rank);
    if (!emblem) return SetIconOff();
    // If the option has no row, the emblem is still shown, just without the text of its stat.
    const auto* gives = emblems.GetOptionInfo(shape, rank, option);
    std::string text;
    if (gives)
        text = GameNames::StatName(gives->iMainOption) +
               (Text_EmblemName ? " " : "\n") + // without a name it has two lines
               StatAmount(gives->iValue, GameNames::StatUnit(gives->iMainOption));
    Show({.Picture = PictureOf(*emblem), .Name = emblem->strName, .Option = text, .Grade = emblem->iRank});
}
void EmblemIcon::ShowFreeSlot(int shape) {
    // Shapes count from 1 and the table from 0, so shape 1 takes emblemAnimals[0]. The shape must
    // be at least 1 here; SetIcon has already turned 0 away. One above EmblemShapes adds no word
    // to the sprite's name.
    const std::string picture =
        std::string("Emblem_") + (shape <= EmblemShapes ? emblemAnimals[static_cast<size_t>(shape - 1)].Word : "");
    const std::string fits = Words("UI.EMBLEM.SLOT.TYPE." + ToText(shape));
    // The picture is faint to tell a free slot from a filled one. Icons without a name field say
    // what fits in the option field instead.
    Show({.Picture = UIManager::instance->GetSprite(picture, AtlasType::BundleIconAtlas),
          .PictureColor = Color::White.WithAlpha(0.4f),
          .Name = fits,
          .Option = Text_EmblemName ? "" : fits});
}

const List<Color> EmblemSlotIcon::Colors = [] {
    List<Color> colors;
    // Kept in the table's order, so the colour of shape n is at n - 1.
    for (const EmblemAnimal& animal : emblemAnimals) colors.Add(animal.OfSlots);
    return colors;
}();
void EmblemSlotIcon::SetIcon(const ItemInfo_New& itemInfo) {
    for (int i = 0; i < Images_Slot.Count(); ++i) Paint(i, ToInt(itemInfo.GetEmblemShape(i)));
}
void EmblemSlotIcon::Test() {
    for (int i = 0; i < Images_Slot.Count(); ++i) Paint(i, Random::Range(0, EmblemShapes));
}
void EmblemSlotIcon::Paint(int slot, int shape) {
    // A closed slot has shape 0 and so index -1, which isn't in the list and gives black; a shape
    // past the end does the same.
    Images_Slot[slot]->SetColor(Colors.Has(shape - 1) ? Colors[shape - 1] : Color::Black);
}
