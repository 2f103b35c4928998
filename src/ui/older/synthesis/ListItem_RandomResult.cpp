#include "ui/older/synthesis/ListItem_RandomResult.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/ParticleSystem.h"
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

// Numbers that choose the animation: one for a plain result, one for a rare one.
struct ListItem_RandomResult::State {
    int Plain, Rare;
};

void ListItem_RandomResult::Created() {
    myAnimator = GetComponent<Animator>();
    if (!myAnimator) myAnimator = Object().AddComponent<Animator>();
}

struct ListItem_RandomResult::Source {
    std::optional<Look> (*LookOf)(int index);
    List<int> (*All)();
};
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

void ListItem_RandomResult::SetCard(int type, int randomIDX, bool bBonus) {
    constexpr State Open{6, 4}, FaceDown{1, 2};
    StopAllRoutines();
    ShowPart(OBBonus, bBonus);
    ShowPart(Back, true);
    ShowPart(SpecialObj, false);
    Text_Name->SetText("");
    ShowPart(Text_Name, false);
    ShowPart(TextEff, false);
    randomType = type;
    Index = randomIDX;
    bClicked = false;
    const std::optional<Look> result = SourceOf(type).LookOf(randomIDX);
    grade = result ? result->Grade : 0;
    myslot->Init(FillReel(result), [this, Open] {
        Show(Open);
        Finish();
    });
    Show(FaceDown);
}
// Fills the reel with the result and with others that could have come out. Returns the result's place.
int ListItem_RandomResult::FillReel(const std::optional<Look>& result) {
    constexpr int Places = 9;
    const Source& source = SourceOf(randomType);
    List<int> pool = source.All();
    const int places = std::min(pool.Count(), Places), own = places == 0 ? 0 : Random::Range(0, places);
    for (int place = 0; place < places; ++place) {
        if (place == own) {
            if (result) myslot->SetSpriteOne(place, result->Icon, result->Grade);
            continue;
        }
        const int at = Random::Range(0, pool.Count());
        const std::optional<Look> other = source.LookOf(pool[at]);
        if (!other) continue;
        myslot->SetSpriteOne(place, other->Icon, other->Grade);
        pool.RemoveAt(at);
    }
    return own;
}
void ListItem_RandomResult::Show(const State& state) {
    myAnimator->SetInteger("StandBy", grade > Good ? state.Rare : state.Plain);
}

void ListItem_RandomResult::OpenItem() {
    if (bClicked) return;
    bClicked = true;
    ShowPart(Back, false);
    constexpr State Turning{5, 3};
    Show(Turning);
    myslot->StartReel(grade > Good ? ReelSpin::Special : ReelSpin::Normal);
}
void ListItem_RandomResult::QuickOpen() {
    bClicked = true;
    ShowPart(Back, false);
    myslot->DirectWinReel();
    constexpr State OpenAtOnce{8, 7};
    Show(OpenAtOnce);
    Finish();
}
void ListItem_RandomResult::Finish() {
    if (const std::optional<Look> look = SourceOf(randomType).LookOf(Index)) {
        const Color color = TextData_ItemInfo::GetItemColor(look->Grade);
        Text_Name->SetText(look->Name);
        Text_Name->SetColor(color);
        ShowPart(Text_Name, true);
        TextEff->SetColor(color);
        ShowPart(TextEff, true);
    }
    if (grade > Good && SpecialObj) {
        // by grade, beginning with the first that is rare
        static constexpr Color colours[]{{1, 0, 0.4f}, {1, 0, 0}, {1, 0.2f, 0}, {1, 1, 0}};
        const int place = grade - Good - 1;
        if (place < static_cast<int>(std::size(colours))) SpecialObj->StartColor = colours[place];
        ShowPart(SpecialObj, true);
    }
    if (const auto window = Object().GetComponentInParent<RandomResultUIContainer>()) window->EachCardEnd();
}
