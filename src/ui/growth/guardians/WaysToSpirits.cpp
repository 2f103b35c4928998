/*
 * Searches the tables for a source of guardians or transforms and returns a function that leads
 * there, or null if none is found. The search runs when the way is asked for, and the returned
 * function only opens what was found. A caller can therefore test the result first, for instance
 * to decide whether to offer a button.
 */
#include "ui/growth/guardians/WaysToSpirits.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_RecordBook.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/WarpQuestion.h"

std::function<void()> WayToDraws(GachaType kind) {
    // The first goods of this kind on sale now decide where the shop opens. The index is copied
    // into the function.
    for (const auto& [index, goods] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop)
        if (GachaType{goods->iCashShop_GoodsType} == kind && goods->IsSoldNow())
            return [first = index] { Game().OpenCashShopFromContents(first); };
    return nullptr;
}

static const _TextData_RecordBook* PictureThatGives(int item) {
    for (const auto& [index, picture] : TextDataHolder::GetTextData_RecordBookInfo().m_dicTextData_RecordBookInfo)
        if (picture->iRewardIndex == item) return picture;
    return nullptr;
}
// The kind of reward is tested along with the number, since an index alone doesn't say that the
// reward is an item.
static bool GuideGives(int item) {
    const auto* weeks = TextDataHolder::GetTextData_GuideMissionInfo().GetDicTextData_GuideMissionInfoMapping();
    if (!weeks) return false;
    for (const auto& [week, missions] : *weeks)
        for (const auto* mission : missions)
            for (const auto& reward : mission->Rewards())
                if (reward.IsItem() && reward.Index == item) return true;
    return false;
}
// The picture is captured by reference, so it has to be a row of the table and not a local copy.
static void OpenPicture(const _TextData_RecordBook& picture) {
    UIManager::instance->UIOpen(enum_UICon::UICon_Book_Record, [&picture](enum_UICon kind) {
        const auto book = Opened<UICon_Book_Record>(kind);
        if (!book) return;
        book->ClickMainTab(picture.iTabIndex);
        const int place = picture.iSubTabIndex;
        // The main tab is chosen first. If the sub tab is absent or hidden, the book stays where
        // that click has led.
        if (book->List_Btn_SubTab.Has(place) && IsShown(book->List_Btn_SubTab[place])) book->ClickSubTab(place);
    });
}
// The order decides when several sources give the same paper: first the monster page, then the
// picture, then the guide.
std::function<void()> WayToDeed(int paper) {
    if (TextDataHolder::GetTextData_MonsterDogamInfo().OfPageThatGives(paper))
        return [paper] { UICon_Book_NPC::OpenPageThatGives(paper); };
    if (const auto* picture = PictureThatGives(paper)) return [picture] { OpenPicture(*picture); };
    if (GuideGives(paper)) return [] { UIManager::instance->UIOpen(enum_UICon::UICon_GuideQuest); };
    return nullptr;
}

std::function<void()> WayToPaperSeller(int paper) {
    const int way = WayToSeller(paper);
    // 0 stands for no seller.
    if (way == 0) return nullptr;
    return [way] { WarpQuestion::GoTo(way); };
}
