// The older window of relics: offerings, and the chances that they bring.
#include "ui/older/OlderWindowsTest.h"

#include "engine/world/Animator.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "map/PlainMap.h"
#include "protocol/Growth.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/growth/relics/RelicInnerTabButton.h"
#include "ui/older/relics/RelicEff.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"
#include "ui/older/relics/RelicRestoreEffectCon.h"
#include "ui/older/relics/RelicUIContainer.h"

using OlderRelicsTest = OlderWindowsTest;

TEST_F(OlderRelicsTest, AnOfferingForgetsTheChosenTribute) {
    constexpr int Best = 5, Good = 3, Plain = 1;
    Game().money = 1'000'000;
    for (const auto& [tribute, count] : {std::pair{Best, 1}, {Good, 9}, {Plain, 9}})
        Game().dicRelicTribute_HoldData.Set(tribute,
                                            std::make_shared<RelicTributeData>(RelicTributeData{tribute, count}));
    RelicUIContainer& window = Show(root->RelicUIContainer_);
    window.Open();
    RelicOblationCon& panel = *window.OblationCon;
    ShowPart(window.OblationCon, true);
    App::RunFrames(2);
    // Checks which tribute stands at the place before pressing it, so a list that has moved up
    // unexpectedly is noticed here and not in a later check.
    const auto press = [&](int place, int id) {
        ASSERT_EQ(panel.TributeList[place]->ID, id);
        panel.TributeList[place]->ClickListItem();
    };
    // The first press on a tribute chooses it and the second one lays it down. The four presses
    // therefore offer one Best and one Good.
    for (int place : {0, 0, 1, 1}) press(place, place == 0 ? Best : Good);
    panel.OblationButtonClick();
    Arrives(SP_RELIC_HUNNAP());
    // Best had a count of 1 and disappears from the data at 0, while Good goes from 9 to 8.
    EXPECT_FALSE(Game().dicRelicTribute_HoldData.Contains(Best));
    EXPECT_EQ(Game().dicRelicTribute_HoldData[Good]->iRelicTribute_Cnt, 8);
    EXPECT_FALSE(IsShown(panel.TributeDetailInfoCon));
    // With Best gone, Good moves up to place 0 and Plain to place 1, where Good was chosen before.
    // If the window still remembered that place, this single press would count as the second one
    // and lay Plain down.
    press(1, Plain); // the place where the last offering stood
    EXPECT_EQ(panel.OblationList[0]->ID, 0) << "the first press only chooses";

    // Best comes back while the window is open, and the list has to put it in front again without
    // being reopened.
    SP_HUNNAP ofNewDay;
    ofNewDay.iHunnapIndex = Best;
    ofNewDay.iHunnapCount = 1;
    Arrives(ofNewDay);
    EXPECT_EQ(panel.TributeList[0]->ID, Best) << "the open list follows the day";
}

TEST_F(OlderRelicsTest, TheButtonFollowsWhatThePlayerHas) {
    constexpr int First = 1;
    const auto& part = *TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo[First];
    me->level = 200;
    // Exactly as much of each material as the part needs. Level and rubies are ample, so the
    // energy of 0 is what keeps the button closed.
    for (const RelicMaterialData& material : part.List_RelicMaterial)
        OwnSome(material.iMaterialIndex, material.iMaterialCount);
    Game().relicEnergy = 0;
    Game().rubies = 100'000;
    RelicUIContainer& window = Show(root->RelicUIContainer_);
    window.Open();
    App::RunFrames(2);
    RelicRestoreEffectCon& panel = *window.RegistCon->EffectCon;
    panel.SetRelicParts(First);
    EXPECT_FALSE(panel.RestoreButton->TakesTouches);
    Game().relicEnergy = part.iDefaultMaterialCount;
    // The energy was written directly, so the panel learns of it only by this news. Exactly the
    // needed amount is enough.
    News::Tell(Refresh::Coins);
    EXPECT_TRUE(panel.RestoreButton->TakesTouches);
}

TEST_F(OlderRelicsTest, TabsAreNamedAfterARegionOrAMap) {
    constexpr int Region = 10, Map = 101;
    StandOnMap(Map);
    RelicTabButton& tab = *Show(root->RelicUIContainer_).RegistCon->TabButtonList[0];
    // The tab takes regions and maps through the same number: 10 is looked up among the regions,
    // 101 among the names of maps.
    tab.SetMapIndex(Region);
    EXPECT_EQ(tab.RegionName(), RelicRegion::NameOf(Region));
    tab.SetMapIndex(Map);
    EXPECT_EQ(tab.RegionName(), Words("UI.WORLDMAP.MAPNAME.101"));
}

// The chances are only shown while the player presses them.
TEST_F(OlderRelicsTest, TheChancesOfARelicsPartAreHeld) {
    constexpr int Part = 1;
    RelicUIContainer& window = Show(root->RelicUIContainer_);
    window.Open();
    RelicRestoreEffectCon& panel = *window.RegistCon->EffectCon;
    panel.SetRelicParts(Part);
    App::RunFrames(2);
    RelicRestorePercentage& chances = *panel.RestorePercentage;
    const Vector2 middle = MiddleOf(chances.Object());
    // The text at rest. Letting go must bring back exactly this one in place of the chances.
    const std::string before = chances.PercentageText->GetText();
    Input::Press(middle);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(chances.Back));
    EXPECT_NE(chances.PercentageText->GetText().find("60%"), std::string::npos) << chances.PercentageText->GetText();
    Input::Release();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(chances.Back));
    EXPECT_EQ(chances.PercentageText->GetText(), before);

    Input::Press(middle);
    App::RunFrames(2);
    chances.SetPercentInfo(nullptr); // no part is chosen any more, while the finger still rests there
    // The release comes after the part has been taken away. It must not bring the display back, so
    // the whole object stays hidden and not just its back.
    Input::Release();
    App::RunFrames(2);
    EXPECT_FALSE(chances.Object().ActiveSelf());
}

TEST_F(OlderRelicsTest, ARegionCanHaveAnyNumberOfRelics) {
    constexpr int Region = 0, Relics = 5, Sword = 1; // the second relic of the region
    // A reference into the loaded table, which other tests read as well. The list is therefore
    // copied first and put back at the end.
    auto& known = *TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping.Find(Region);
    const auto before = known;
    while (known.Count() < Relics) known.Add(known[Sword]);
    RelicRegistCon& panel = *Show(root->RelicUIContainer_).RegistCon;
    Show(root->RelicUIContainer_).Open();
    // The buttons are made for the relics of the chosen tab, so it is selected after the list has
    // grown.
    panel.SelectTab(panel.TabButtonList[0]);
    App::RunFrames(2);
    ASSERT_EQ(panel.InnerTabButtonList.Count(), Relics);
    EXPECT_EQ(panel.InnerTabButtonList[Sword]->Text_Progress->GetText(), "(0/5)");
    ASSERT_TRUE(Press(&panel.InnerTabButtonList[Relics - 1]->Object()));
    // The added entries repeat the second relic, so the last button must lead to that name.
    EXPECT_EQ(panel.EffectCon->TitleText->GetText(), known[Sword]->strRelic_Name);
    known = before;
}

TEST_F(OlderRelicsTest, StarsShineInTurnOrAllAtOnce) {
    // One bit for each relic. Three bits light only two stars, because a star stands for a region
    // and not for a single relic.
    constexpr uint32_t InTwoRegions = 0b111; // the first three relics
    Show(root->RelicUIContainer_).Open();
    RelicEff& stars = *root->RelicUIContainer_->Object().GetComponentInChildren<RelicEff>(true);
    const auto shining = [&] {
        return std::ranges::count_if(stars.Stars, [](const auto& star) { return IsShown(star); });
    };
    // In turn: one star shines at once, and the second follows within half a second.
    stars.SetEffect(InTwoRegions, true);
    EXPECT_EQ(shining(), 1);
    Pass(0.5f);
    EXPECT_EQ(shining(), 2);
    // Without the turn both stars and the first line are there immediately, with no time passing.
    stars.SetEffect(InTwoRegions, false);
    EXPECT_EQ(shining(), 2);
    EXPECT_TRUE(IsShown(stars.Lines[0]));
    // With no relic at all there is nothing to play, and the whole content is hidden.
    stars.SetEffect(0, true);
    EXPECT_FALSE(IsShown(stars.ContentsObject));
}
