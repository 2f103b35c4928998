/*
 * Shows one result as a card that turns over: SetCard() looks the result up, fills the reel and
 * lays the card face down, then either OpenItem() spins the reel or QuickOpen() jumps to the end.
 * Both ways lead to Finish(), which shows the name and reports to the window; after a spin the
 * callback given to the reel calls it. These steps share the looked-up result, so SetCard() has to
 * come first.
 */
#include "ui/older/synthesis/ListItem_RandomResult.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/ParticleSystem.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/widgets/SlotReel.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

COMPONENT(ListItem_RandomResult, Component, FIELDS(Text_Name, TextEff, myslot, OBBonus, Back, SpecialObj),
          ACTIONS(OpenItem))

static constexpr int Good = Limits::PlainStones; // stones and guardians above this grade are rare

void ListItem_RandomResult::Created() {
    myAnimator = GetComponent<Animator>();
    if (!myAnimator) myAnimator = Object().AddComponent<Animator>();
    if (myAnimator->Controller.empty()) myAnimator->SetController("OlderCard");
}

struct ListItem_RandomResult::Source {
    std::optional<Look> (*LookOf)(int index);
    List<int> (*All)();
};
// Any type but Guardians is read as a stone. The sources are static, so the returned reference
// stays valid.
const ListItem_RandomResult::Source& ListItem_RandomResult::SourceOf(int type) {
    static constexpr Source stones{
        .LookOf = [](int index) -> std::optional<Look> {
            const auto* stone = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index);
            if (!stone) return std::nullopt;
            return Look{stone->strES_Name, stone->strES_Icon, stone->iES_Grade};
        },
        .All = [] { return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Keys(); }};
    static constexpr Source guardians{.LookOf = [](int index) -> std::optional<Look> {
                                          const auto spirit = Spirits::Guardians().Find(index);
                                          if (!spirit) return std::nullopt;
                                          return Look{spirit->Name, spirit->Icon, spirit->Grade};
                                      },
                                      .All = [] { return Spirits::Guardians().All(); }};
    return type == RandomResultUIContainer::Guardians ? guardians : stones;
}

void ListItem_RandomResult::SetCard(int randomType, int randomIDX, bool bBonus) {
    StopAllRoutines();
    ShowPart(OBBonus, bBonus);
    ShowPart(Back, true);
    ShowPart(SpecialObj, false);
    Text_Name->SetText("");
    ShowPart(Text_Name, false);
    ShowPart(TextEff, false);
    bClicked = false;
    const Source& source = SourceOf(randomType);
    // Has to be set before FillReel() and Show(): one puts its picture on the reel, the other
    // chooses the animation by its grade.
    result = source.LookOf(randomIDX);
    myslot->Init(FillReel(source), [this] {
        Show(Motion::IsOpen);
        Finish();
    });
    Show(Motion::LiesFaceDown);
}
// Fills the reel with the result and with others that could have come out. Returns the result's place.
int ListItem_RandomResult::FillReel(const Source& source) {
    // Eleven pictures on the reel leave ten places; with six entries in the table, six places are
    // filled and the result gets one of 0 to 5.
    const int onReel = myslot->Items.Count() - 1; // the last picture repeats the first
    List<int> pool = source.All();
    const int places = std::min(pool.Count(), onReel), own = places == 0 ? 0 : Random::Range(0, places);
    for (int place = 0; place < places; ++place) {
        if (place == own) {
            if (result) myslot->SetSpriteOne(place, result->Icon, result->Grade);
            continue;
        }
        // The pool still holds the result, so its picture may appear a second time; the others are
        // removed once used. Fewer are removed than there are places, so the pool can't run empty
        // here.
        const int at = Random::Range(0, pool.Count());
        const std::optional<Look> other = source.LookOf(pool[at]);
        if (!other) continue;
        myslot->SetSpriteOne(place, other->Icon, other->Grade);
        pool.RemoveAt(at);
    }
    return own;
}
bool ListItem_RandomResult::IsRare() const {
    return result && result->Grade > Good;
}
void ListItem_RandomResult::Show(Motion motion) {
    struct Numbers {
        int Plain, Rare;
    };
    static constexpr Numbers numbers[]{{1, 2}, {5, 3}, {6, 4}, {8, 7}}; // by Motion
    // The rows follow the order of Motion: a rare card that turns sets 3, a plain one 5.
    const auto& [plain, rare] = numbers[ToInt(motion)];
    myAnimator->SetInteger("StandBy", IsRare() ? rare : plain);
}

void ListItem_RandomResult::OpenItem() {
    // A second press must not start the reel again.
    if (bClicked) return;
    bClicked = true;
    ShowPart(Back, false);
    Show(Motion::Turns);
    myslot->StartReel(IsRare() ? ReelSpin::Special : ReelSpin::Normal);
}
// To be called once for a card, as each call reports it to the window.
void ListItem_RandomResult::QuickOpen() {
    bClicked = true;
    ShowPart(Back, false);
    myslot->DirectWinReel();
    Show(Motion::OpensAtOnce);
    Finish();
}
void ListItem_RandomResult::Finish() {
    if (result) {
        Text_Name->SetText(result->Name);
        PaintInGrade(Text_Name, result->Grade);
        ShowPart(Text_Name, true);
        TextEff->SetColor(TextData_ItemInfo::GetItemColor(result->Grade));
        ShowPart(TextEff, true);
    }
    if (IsRare() && SpecialObj) {
        // by grade, beginning with the first that is rare
        static constexpr Color colours[]{{1, 0, 0.4f}, {1, 0, 0}, {1, 0.2f, 0}, {1, 1, 0}};
        // The first rare grade gives place 0, the fourth gives place 3. Above that the particles
        // keep the colour they had.
        const int place = result->Grade - Good - 1;
        if (place < static_cast<int>(std::size(colours))) SpecialObj->StartColor = colours[place];
        ShowPart(SpecialObj, true);
    }
    // Also reports a card whose result isn't in the table, so that the window can still count it.
    if (const auto window = Object().GetComponentInParent<RandomResultUIContainer>()) window->EachCardEnd();
}
