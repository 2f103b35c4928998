/*
 * Runs the rows and cards for talismans and mounts: a cool-down overlay, result cards that are
 * turned over, and collections with their members. A card is dealt by SetCard, then opened either
 * by a press, which shuffles pictures first, or at once through ShowFace. The base class keeps the
 * card's state and timing, while the derived ones supply the known ids, the pictures and the names
 * from their tables. A collection row is filled from its table row and then opened and closed by
 * presses.
 */
#include "ui/older/TalismanRows.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/combat/TextData_BuJeogInfo.h"
#include "tables/combat/TextData_HorseInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/widgets/SpriteAnimController.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(ListItem_BuJeog, Component,
          FIELDS(Button_Type1_BuJeog, Image_BotBG, Image_UnRegist, Image_InActive, Image_Regist, Image_Badge,
                 Image_BuJeog, Image_WholeCool, Text_Name, Text_Cnt),
          ACTIONS())
COMPONENT(ListItem_BuJeogCombine, Component, FIELDS(Button_BuJeog, Image_Regist, Image_BuJeog, Text_Name, Text_Cnt),
          ACTIONS())
COMPONENT(ListItem_Horse, Component,
          FIELDS(Image_Horse, Image_BotBG, Image_UnRegist, Image_InActive, Image_Regist, Text_Cnt), ACTIONS())
COMPONENT(ListItem_HorseCombine, Component, FIELDS(Button_Horse, Image_Regist, Image_Horse, Text_Cnt), ACTIONS())
COMPONENT(CombineResultCard, Component, FIELDS(Image_Deco_C, Image_ClickEff, Text_Name), ACTIONS(ClickResult))
OPTIONAL(CombineResultCard, ClickResult) // for content that has talismans
COMPONENT(ListItem_BuJeogCombineResult, CombineResultCard, FIELDS(ItemIcon), ACTIONS())
COMPONENT(ListItem_HorseCombineResult, CombineResultCard, FIELDS(Image_Horse), ACTIONS())
COMPONENT(ListItem_CollectionHorse, Component, FIELDS(Button_Item, Text_Cnt, Image_InActive), ACTIONS())
COMPONENT(ListItem_Collection, Component, FIELDS(Text_Name, Text_Stat, CollectionHorseList, ListItem_CollectionHorse),
          ACTIONS(ClickListItem))

Routine ListItem_BuJeog::WholeCoolTime(float fRemain, float fCool) {
    ShowPart(Image_WholeCool, true);
    fRemainCoolT = fRemain;
    fOriginCoolT = fCool;
    while (fRemainCoolT > 0) {
        fRemainCoolT -= Clock::FrameTime();
        Image_WholeCool->SetFillAmount(fRemainCoolT / fCool);
        co_await NextFixedStep();
    }
    ShowPart(Image_WholeCool, false);
    Image_WholeCool->SetFillAmount(0);
}

// --- Cards

void CombineResultCard::Deal(int id) {
    Text_Name->SetText("");
    shown = id;
    bClicked = bOpen = false;
    ShowPart(Image_Deco_C, true);
    if (const Ref<Animator> back = Image_Deco_C->GetComponent<Animator>()) {
        back->SetEnabled(true);
        back->Play("Rotate", 0);
    }
}
void CombineResultCard::ClickResult() {
    // Only the first press after a deal counts; later ones would start a second shuffle beside the
    // first.
    if (std::exchange(bClicked, true)) return;
    Flash();
    Start(corRoutine, Shuffle());
}
void CombineResultCard::Flash() {
    ShowPart(Image_Deco_C, false);
    ShowPart(Image_ClickEff, true);
    Image_ClickEff->EffStart();
}
// Thirty pictures at 0.1 seconds each make the three seconds. With an empty table it still waits
// that long, but draws nothing.
Routine CombineResultCard::Shuffle() {
    constexpr int Pictures = 30;
    for (int i = 0; i < Pictures; ++i) {
        const List<int> known = Known();
        if (!known.Empty()) ShowPicture(known[Random::Range(0, known.Count() - 1)]); // never the last one
        co_await Seconds(0.1f);
    }
    ShowFace();
}
void CombineResultCard::ShowFace() {
    // An id of 0 or one without a table row has no face. The card then doesn't count as open, and
    // the lookups below are never made for a missing row.
    if (shown == 0 || !Known().Contains(shown)) return;
    bOpen = bClicked = true;
    // When the face is asked for during a shuffle, this ends it, so that no further random picture
    // is drawn over the card's own. Setting bClicked above keeps a later press from starting
    // another.
    Stop(corRoutine);
    Flash();
    ShowPicture(shown);
    ShowName(shown);
}

static const auto& Talismans() {
    return TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo;
}
void ListItem_BuJeogCombineResult::SetCard(int bidx) {
    Deal(bidx);
    ItemIcon->Init();
}
List<int> ListItem_BuJeogCombineResult::Known() const {
    return Talismans().Keys();
}
// The ids come from Known or were checked against it, so the row is there.
void ListItem_BuJeogCombineResult::ShowPicture(int id) {
    ItemIcon->SetDirectly(Talismans()[id]->strBuJeog_Icon, "");
}
void ListItem_BuJeogCombineResult::ShowName(int id) {
    Text_Name->SetText(Talismans()[id]->strBuJeog_Name);
    Text_Name->SetColor(TextData_ItemInfo::GetItemColor(Talismans()[id]->iBuJeog_Grade));
}

static const auto& Mounts() {
    return TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo;
}
static void ShowMount(const Ref<Image>& picture, int id) {
    picture->SetSprite(Game().PlayUIManager_->GetSprite(Mounts()[id]->strHorse_Icon, AtlasType::SprietAtlas));
}
void ListItem_HorseCombineResult::SetCard(int hidx) {
    Deal(hidx);
    ShowPart(Image_Horse, false);
}
List<int> ListItem_HorseCombineResult::Known() const {
    return Mounts().Keys();
}
void ListItem_HorseCombineResult::ShowPicture(int id) {
    // SetCard hides the picture while the card lies face down, so the first one drawn has to show
    // it again.
    ShowPart(Image_Horse, true);
    ShowMount(Image_Horse, id);
}
void ListItem_HorseCombineResult::ShowName(int id) {
    Text_Name->SetText(Mounts()[id]->strHorse_Name);
}

// --- Collections

void ListItem_Collection::SetCollectionListItem(int cidx) {
    constexpr int LastAmount = 50; // further ones are rates
    const _TextData_CollectionInfo& row =
        *TextDataHolder::GetTextData_CollectionInfo().m_dicTextData_CollectionInfo[cidx];
    bOpen = false;
    ShowPart(CollectionHorseList, false);
    for (const auto& member : ListItem_CollectionHorse) ShowPart(member, false);
    std::string stats;
    for (const auto& [stat, value] : row.dicCollection_Stats)
        if (stat != 0)
            stats += fmt::format("{}{}+{}{}", stats.empty() ? "" : "\n", TextData_CollectionInfo::GetStatName(stat),
                                 value, stat > LastAmount ? "%" : "");
    Text_Stat->SetText(stats);
    collectionHorseCnt = gainHorseCnt = 0;
    for (int mount : row.listCollection_Require) {
        if (mount == 0 || !Mounts().Contains(mount)) continue;
        // The count is also the next free place, so skipped mounts leave no gap: of 7, 0 and 9,
        // with 7 and 9 in the table, they take places 0 and 1. The list needs a place for each
        // valid mount.
        auto& member = *ListItem_CollectionHorse[collectionHorseCnt++];
        member.Object().SetActive(true);
        ShowMount(member.Button_Item, mount);
    }
    Text_Name->SetText(fmt::format("{} ({}/{})", row.strCollection_Name, gainHorseCnt, collectionHorseCnt));
}
void ListItem_Collection::ClickListItem() {
    bOpen = !bOpen;
    ShowPart(CollectionHorseList, bOpen);
}
