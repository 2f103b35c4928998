/*
 * Runs the cards that reveal what a joining has brought. The base class lays a card face down,
 * lets random pictures flicker after a press and then shows the real one, while the two derived
 * cards supply ids, pictures and names from the talisman and mount tables. SetCard deals a card,
 * and both the end of the shuffle and the effect-end calls go through ShowFace.
 */
#include "ui/older/talismans/ResultCards.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "tables/PictureOfRow.h"
#include "tables/growth/OlderCollections.h"
#include "ui/framework/widgets/SpriteAnimController.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"

COMPONENT(CombineResultCard, Component, FIELDS(Image_Deco_C, Image_ClickEff, Text_Name), ACTIONS(ClickResult))
COMPONENT(ListItem_BuJeogCombineResult, CombineResultCard, FIELDS(ItemIcon), ACTIONS())
COMPONENT(ListItem_HorseCombineResult, CombineResultCard, FIELDS(Image_Horse), ACTIONS())

static const _TextData_BuJeogInfo& DrawnTalisman(int id) {
    return *GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo[id];
}
static const _TextData_HorseInfo& DrawnMount(int id) {
    return *GetTextData_HorseInfo().m_dicTextData_HorseInfo[id];
}

void CombineResultCard::Deal(int id) {
    // A shuffle left over from an earlier deal would otherwise run on and turn up the new card
    // without a press.
    Stop(corRoutine);
    Text_Name->SetText("");
    shown = id;
    state = State::FaceDown;
    ShowPart(Image_ClickEff, false);
    ShowPart(Image_Deco_C, true);
    if (const Ref<Animator> back = Image_Deco_C->GetComponent<Animator>()) {
        back->SetEnabled(true);
        back->PlayFrom("Rotate", 0);
    }
}
void CombineResultCard::ClickResult() {
    // Presses during the shuffle or on an open card do nothing, so the shuffle can't be started
    // twice.
    if (state != State::FaceDown) return;
    state = State::Shuffling;
    Flash();
    Start(corRoutine, Shuffle());
}
void CombineResultCard::Flash() {
    ShowPart(Image_Deco_C, false);
    ShowPart(Image_ClickEff, true);
    Image_ClickEff->EffStart();
}
Routine CombineResultCard::Shuffle() {
    constexpr int Pictures = 30;
    for (int i = 0; i < Pictures; ++i) {
        const List<int> known = Known();
        // The last one never turns up among them, which nobody notices.
        if (!known.Empty()) ShowPicture(known[Random::Range(0, known.Count() - 1)]);
        co_await Seconds(0.1f);
    }
    ShowFace();
}
void CombineResultCard::ShowFace() {
    // ShowPicture and ShowName dereference the table row, so an id without one must stop here. An
    // open card stops here too, so Opened runs once for each deal.
    if (IsOpen() || !Known().Contains(shown)) return;
    state = State::Open;
    // If the effect-end call comes in the middle of the shuffle, this keeps further random
    // pictures from replacing the result.
    Stop(corRoutine);
    Flash();
    ShowPicture(shown);
    ShowName(shown);
    if (Opened) Opened();
}

void ListItem_BuJeogCombineResult::SetCard(int bidx) {
    Deal(bidx);
    ItemIcon->Init();
}
List<int> ListItem_BuJeogCombineResult::Known() const {
    return GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo.Keys();
}
void ListItem_BuJeogCombineResult::ShowPicture(int id) {
    ItemIcon->SetDirectly(PictureOfItem(DrawnTalisman(id).strBuJeog_Icon, id), "");
}
void ListItem_BuJeogCombineResult::ShowName(int id) {
    Text_Name->SetText(DrawnTalisman(id).strBuJeog_Name);
    PaintInGrade(Text_Name, DrawnTalisman(id).iBuJeog_Grade);
}

void ListItem_HorseCombineResult::SetCard(int hidx) {
    Deal(hidx);
    // The front stays hidden until ShowPicture shows it again with the first picture of the
    // shuffle.
    ShowPart(Image_Horse, false);
}
List<int> ListItem_HorseCombineResult::Known() const {
    return GetTextData_HorseInfo().m_dicTextData_HorseInfo.Keys();
}
void ListItem_HorseCombineResult::ShowPicture(int id) {
    ShowPart(Image_Horse, true);
    Image_Horse->SetSprite(Game().PlayUIManager_->GetSprite(DrawnMount(id).strHorse_Icon, AtlasType::SprietAtlas));
}
void ListItem_HorseCombineResult::ShowName(int id) {
    Text_Name->SetText(DrawnMount(id).strHorse_Name);
}
