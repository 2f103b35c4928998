/*
 * Picks the background, glow and movement that belong to a grade. The functions keep no state:
 * names of sprites and colours come from the item table, and the glow materials from the list in
 * ItemIcon_New, which thereby decides what can glow.
 */
#include "ui/items/GradeGlow.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Animator.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

std::shared_ptr<Sprite> GradeBack(int grade) {
    return UIManager::instance->GetSprite(TextData_ItemInfo::GetBackGround_SpriteString_Rank(grade),
                                          AtlasType::BundleUIAtlas);
}
std::shared_ptr<Sprite> NameBack(int grade) {
    return UIManager::instance->GetSprite(TextData_ItemInfo::GetTextBackGround_SpriteString_Rank(grade),
                                          AtlasType::BundleUIAtlas);
}
std::shared_ptr<Sprite> PictureOfPiece(const std::string& icon, int grade) {
    if (auto picture = UIManager::instance->GetSprite(icon, AtlasType::BundleIconAtlas)) return picture;
    // The number in the name is one below the grade: grade 3 gives "Mapae00201".
    return UIManager::instance->GetSprite(fmt::format("Mapae00{}01", grade - 1), AtlasType::BundleMapae);
}
void ShowGradeGlow(const Ref<Image>& glow, int grade) {
    if (!glow) return;
    const auto rank = static_cast<enum_ItemRank_Harvolen>(grade);
    // Cash gets no glow, even if the list has a material for it.
    const bool isRare = rank != enum_ItemRank_Harvolen::Cash && ItemIcon_New::itemRankEffList.Contains(rank);
    glow->Material = isRare ? ItemIcon_New::itemRankEffList[rank] : "";
    glow->SetColor(TextData_ItemInfo::GetItemColor(grade).WithAlpha(0.4f));
    ShowPart(glow, isRare);
}
void MoveGradeFrame(const Ref<Animator>& frame, int grade) {
    if (!frame) return;
    // For 0 or less the animator is only switched off, and its "Rank" keeps the last value.
    frame->SetEnabled(grade > 0);
    if (grade <= 0) return;
    frame->Play("Normal");
    frame->SetInteger("Rank", grade);
}
bool IsPrecious(const _TextData_ItemInfo_New& item) {
    using enum enum_ItemRank_Harvolen;
    const int rank = item.iItem_ItemRank;
    // Cash counts here, although ShowGradeGlow leaves it without a glow.
    return rank == ToInt(Cash) || rank >= ToInt(Rare);
}
