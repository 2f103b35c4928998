// Finds sprites by name, and the pictures and figures of characters.
#include "ui/framework/looks/UISprites.h"

#include "engine/Assets.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "game/ClanMark.h"
#include "game/ClientInfo.h"
#include "game/records/BuffRecords.h"
#include "game/texts/ClassTexts.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"

namespace {
// DataHolder goes on owning the atlas, so the pointer is only for use at once. It is null for a
// type without a case here, and also while DataHolder has no such atlas; GetSprite treats both as
// "not found".
const SpriteAtlas* AtlasOf(AtlasType type) {
    const DataHolder& data = DataHolder::Instance();
    switch (type) {
    case AtlasType::MapAtlas: return data.MapAtlas.get();
    case AtlasType::PictureUIAtlas: return data.PictureUIAtlas.get();
    case AtlasType::ItemIcon_BigAtlas: return data.ItemIcon_BigAtlas.get();
    case AtlasType::MunpaIconAtlas: return data.BundleMunpamark.get();
    case AtlasType::BgAtlas: return data.BgAtlas.get();
    case AtlasType::BundleIconAtlas: return data.BundleIconAtlas.get();
    case AtlasType::BundleUIAtlas: return data.BundleUIAtlas.get();
    case AtlasType::BundleBaseScreenAtlas: return data.BundleBaseScreenAtlas.get();
    case AtlasType::BundleTransform: return data.BundleTransform.get();
    case AtlasType::BundleSinsu: return data.BundleSinsu.get();
    case AtlasType::BundleDogam: return data.BundleDogam.get();
    case AtlasType::BundleMapae: return data.BundleMapae.get();
    case AtlasType::BundleSkill: return data.BundleSkill.get();
    case AtlasType::BundleSlotUI: return data.BundleSlotUI.get();
    case AtlasType::BundleCastle: return data.BundleCastle.get();
    default: return nullptr;
    }
}
const _TextData_PCInfo* ModelRow(int index) {
    return TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Get(index);
}
} // namespace

// The names found so far are asked first, without regard to the atlas. If "a" was found in
// BundleSkill, a later call for "a" in BundleIconAtlas gets the skill's sprite, so names have to
// be unique over all atlases.
std::shared_ptr<Sprite> UISprites::GetSprite(const std::string& strKey, AtlasType atlasType) {
    if (const std::shared_ptr<Sprite>* known = dicSprite.Find(strKey)) return *known;
    const SpriteAtlas* atlas = AtlasOf(atlasType);
    std::shared_ptr<Sprite> sprite = atlas ? atlas->Find(strKey) : nullptr;
    // Only a hit is remembered. A name that was missing is searched for again at the next call,
    // and so can still be found once its atlas is there.
    if (sprite) dicSprite.Set(strKey, sprite);
    return sprite;
}

// Without a window manager the name alone decides, and atlasType is ignored.
std::shared_ptr<Sprite> UISprites::AnySprite(const std::string& strKey, AtlasType atlasType) {
    return UIManager::instance ? UIManager::instance->GetSprite(strKey, atlasType) : Image::NamedSprite(strKey);
}
// The picture of the pack wins over one of the same name in BundleUIAtlas.
std::shared_ptr<Sprite> UISprites::Background(const std::string& name) {
    const auto brought = DataHolder::Instance().GetSprite(name);
    return brought ? brought : AnySprite(name, AtlasType::BundleUIAtlas);
}
std::shared_ptr<Sprite> UISprites::GetSprite(const BuffPicture& picture) {
    return picture.Name.empty() ? nullptr : GetSprite(picture.Name, picture.Atlas);
}
std::shared_ptr<Sprite> UISprites::GetSprite(const _TextData_ItemInfo_New& item) {
    return GetSprite(item.strItem_Sprite, AtlasType::BundleIconAtlas);
}

std::shared_ptr<Sprite> UISprites::GetJobIcon(PCJob job) {
    const ClassTexts* texts = ClassTexts::Of(ToInt(job));
    return GetSprite(texts ? texts->Weapon : "", AtlasType::BundleIconAtlas);
}
// The inner symbol of a clan's mark, for places that have room for only one picture.
std::shared_ptr<Sprite> UISprites::GetMunpaIcon(int munpaIconID) {
    // Numbers of symbols start at 1; 0 or less means no symbol and gives null.
    return munpaIconID > 0 ? Image::NamedSprite(ClanMark::SymbolPicture(munpaIconID)) : nullptr;
}
// A portrait is named like the figure with "(P)" behind it: "1_basic_sword_m" has
// "1_basic_sword_m(P)". An index without a row gives null, while a row whose portrait can't be
// found gets that basic one instead.
std::shared_ptr<Sprite> UISprites::GetCharProfileImage(int index) {
    const _TextData_PCInfo* row = ModelRow(index);
    if (!row) return nullptr;
    auto sprite = GetSprite(row->strPC_Spine + "(P)", AtlasType::BundleIconAtlas);
    return sprite ? sprite : GetSprite("1_basic_sword_m(P)", AtlasType::BundleIconAtlas);
}

// `index` counts only for PC. For YOU the player's own index from Game() is used, an NPC has a
// fixed figure, and other types get an empty name.
std::string UISprites::GetCharSpineName(CharacterType characterType, int index) {
    if (characterType == CharacterType::NPC) return "1_basic_sword_m";
    bool isMe = characterType == CharacterType::YOU;
    if (!isMe && characterType != CharacterType::PC) return "";
    if (const _TextData_PCInfo* row = ModelRow(isMe ? Game().MyOriginPcIndex() : index)) return row->strPC_Spine;
    Log::Error("캐릭터 스파인 에러  UImanager - GetCharSpineName : {} / {}", EnumName(characterType), index);
    // Leaves in its first pass: an unknown look is replaced by the first row that the table
    // yields, so that there is still a figure to show. The name stays empty only if the table has
    // no rows.
    for (const auto& [number, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo) return row->strPC_Spine;
    return "";
}

// Without packs nothing is loaded, and Dele_AfterSpine isn't called either, so callers can't rely
// on it to go on.
void UISprites::GetSpine(const std::string& fileName, const Ref<SceneObject>& parent,
                         Dele_GetSpine_Cor Dele_AfterSpine) {
    if (Client().UsesPacks())
        UIManager::instance->Start(bundleCoroutine, PlaceSpine(fileName, parent, std::move(Dele_AfterSpine)));
}
// The name and the parent are taken by value because the routine goes on after GetSpine has
// returned; references to the caller's variables could be dead by then.
Routine UISprites::PlaceSpine(std::string fileName, Ref<SceneObject> parent, Dele_GetSpine_Cor placed) {
    const std::string name = fileName + "(S)"; // "(S)" is the figure for windows; the one for talks has another ending
    co_await FigureLoads(name);
    // A figure that is in this parent already is shown again. Another open window may have its own.
    if (Ref<SceneObject> present = dic_SpineChar.Get(name); present && present->Parent() == parent) {
        present->SetActive(true);
        co_return;
    }
    const Ref<SceneObject> object = MakeFigure(name, parent, fileName);
    if (!object) co_return;
    // There is one entry for each name. A figure made for a second parent takes the place of the
    // first one's entry, though the first isn't removed here from its own parent.
    dic_SpineChar.Set(name, object);
    object->SetActive(true);
    if (placed) placed(fileName, object);
}

// effects[0] belongs to grade 2 and effects[3] to grade 5, so the list needs four entries for the
// highest grade. All are switched off first, so that a cell used again for grade 1 doesn't keep
// the effect of its former item.
void UISprites::GradeEffectOn(int iGrade, const List<Ref<SceneObject>>& effects) {
    constexpr int First = 2, Last = 5; // the grades that have an effect
    for (const Ref<SceneObject>& effect : effects) effect->SetActive(false);
    if (iGrade >= First && iGrade <= Last) effects[iGrade - First]->SetActive(true);
}
