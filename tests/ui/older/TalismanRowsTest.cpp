/*
 * Checks a talisman card that turns over and a collection row that lists its stats. Both tests put
 * local rows into the global text tables, build the part from its template, drive it by direct
 * calls and read its texts. The tables keep pointers to those locals, so each test clears its
 * tables before it ends.
 */
#include "ui/items/ItemsFixture.h"

#include "tables/books/TextData_SuJibInfo.h"
#include "tables/combat/TextData_BuJeogInfo.h"
#include "tables/combat/TextData_HorseInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/TalismanRows.h"

using TalismanRowsTest = ItemsFixture;

TEST_F(TalismanRowsTest, CardsTurnAfterAWhileOrAtOnce) {
    _TextData_BuJeogInfo luck, health;
    luck.strBuJeog_Name = "행운부";
    TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo = {{7, &luck}, {8, &health}};
    const auto card = Templates::Make<ListItem_BuJeogCombineResult>("ListItem_BuJeogCombineResult", canvas);
    card->ItemIcon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    card->SetCard(7);
    card->ClickResult();
    // Ten frames of 0.1 are one second, too early for the turn; the thirty after them make four
    // seconds in all.
    for (int i = 0; i < 10; ++i) App::RunFrame(0.1f);
    EXPECT_FALSE(card->IsOpen());
    for (int i = 0; i < 30; ++i) App::RunFrame(0.1f);
    EXPECT_TRUE(card->IsOpen());
    EXPECT_EQ(card->Text_Name->GetText(), "행운부");

    card->SetCard(7);
    EXPECT_EQ(card->Text_Name->GetText(), "");
    // The end of the effect opens the card in the same call, with no frames run.
    card->BuJeogCardChangeEffEnd(false);
    EXPECT_TRUE(card->IsOpen());
    // Number 0 has no row in the table, so the same call leaves this card closed.
    card->SetCard(0);
    card->BuJeogCardChangeEffEnd(false);
    EXPECT_FALSE(card->IsOpen());
    TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo.Clear();
}

TEST_F(TalismanRowsTest, CollectionsTellTheirStats) {
    _TextData_CollectionInfo set;
    set.strCollection_Name = "명마";
    // Stat 1 reads +500 and stat 51 reads +3%, while the entry with key 0 gets no line.
    set.dicCollection_Stats = {{1, 500}, {51, 3}, {0, 9}};
    // Just 4 has a row in the horse table; 0 and 5 aren't counted, hence (0/1) in the title.
    set.listCollection_Require = {4, 0, 5};
    _TextData_HorseInfo horse;
    TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo = {{4, &horse}};
    TextDataHolder::GetTextData_CollectionInfo().m_dicTextData_CollectionInfo = {{1, &set}};
    Game().PlayUIManager_ = SceneObject::Create("Older")->AddComponent<PlayUIManager>();
    const auto row = Templates::Make<ListItem_Collection>("ListItem_Collection", canvas);
    row->SetCollectionListItem(1);
    EXPECT_EQ(row->Text_Name->GetText(), "명마 (0/1)");
    EXPECT_EQ(row->Text_Stat->GetText(),
              TextData_CollectionInfo::GetStatName(1) + "+500\n" + TextData_CollectionInfo::GetStatName(51) + "+3%");
    row->ClickListItem();
    EXPECT_TRUE(IsShown(row->CollectionHorseList));
    TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo.Clear();
    TextDataHolder::GetTextData_CollectionInfo().m_dicTextData_CollectionInfo.Clear();
}
