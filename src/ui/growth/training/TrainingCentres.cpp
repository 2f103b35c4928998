/*
 * Gives the pages for training centres their common ground: the details last received, the rows of
 * the table, and the ways to write a grade, an owner, a price and the stats. Told and Auction put
 * an empty record in the place of missing data, so callers can read fields without a test, whereas
 * RowOf can return null and must be tested. TrainingCentreView::Show joins these helpers to fill
 * the view of one centre. Ask and Confirm open the windows for questions and pass the answer on.
 */
#include "ui/growth/training/TrainingCentres.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/social/PlayerLists.h"

COMPONENT(TrainingCentreView, Component,
          FIELDS(Image_TrainingCenter_Inuse, Image_TrainingCenter_Scale, Image_TrainingCenter_OwnerBangPa_Mark,
                 Image_TrainingCenter_CostType, Text_TrainingCenter_Name, Text_TrainingCenter_OwnerBangPa_Name,
                 Text_TrainingCenter_Grade, Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con,
                 Text_TrainingCenter_Stat_Agility, Text_TrainingCenter_Stat_Technic, Text_TrainingCenter_Cost, IsOwn),
          ACTIONS())

namespace TrainingCentres {
namespace {
const TextData_TrainingCenter& Table() {
    return TextDataHolder::GetTextData_TrainingCenter();
}
std::shared_ptr<Sprite> Icon(const std::string& name) {
    return UIManager::instance->GetSprite(name, AtlasType::BundleIconAtlas);
}
} // namespace

const _TextData_TrainingCenter* RowOf(int centre) {
    return Table().m_dicTextData_TrainingCenter.Get(centre);
}
// A row alone is not enough: the centre must also be in the list, which is kept apart from the
// rows.
bool IsListed(int centre) {
    return RowOf(centre) && Table().m_dicData_TrainingCenterList.Contains(centre);
}
const _Data_TrainingCenterDetail& Told() {
    // Static, because a reference to it is returned and must outlive the call.
    static const _Data_TrainingCenterDetail none;
    return Table().m_Data_TrainingCenterDetail ? *Table().m_Data_TrainingCenterDetail : none;
}
bool IsRunByClan() {
    return !Told().Boolean_Training_Empty;
}
const _Data_TrainingCenterAution& Auction() {
    static const _Data_TrainingCenterAution none;
    return Table().m_Data_TrainingCenterAution ? *Table().m_Data_TrainingCenterAution : none;
}
enum_CostType CurrencyOf(int centre) {
    const auto* row = RowOf(centre);
    // A centre without a row counts as one in coins, so IsInGold is false for it.
    return row ? row->_costType : enum_CostType::Coin;
}
bool IsInGold(int centre) {
    // Each currency other than coins counts as gold here.
    return CurrencyOf(centre) != enum_CostType::Coin;
}
std::string HeldByCentreText(int centre) {
    return Words(IsInGold(centre) ? "UI.TRANING.COSTINPUT.GOLD" : "UI.TRANING.COSTINPUT.COIN");
}
bool HasNewRules() {
    return TextDataHolder::GetTextData_Define()._bUseTranningReNewAll;
}

void ShowCurrency(const Ref<Image>& icon, int centre) {
    icon->SetSprite(UIManager::instance->GetSprite_Goods(CurrencyOf(centre)));
}
void ShowScale(const Ref<Image>& icon, int scale) {
    using enum _TextData_TrainingCenter::Scale;
    // A scale that isn't listed leaves the icon as it was.
    switch (scale) {
    case Small: return icon->SetSprite(Icon("Icon_TrainingCenter_Scale_S"));
    case Medium: return icon->SetSprite(Icon("Icon_TrainingCenter_Scale_M"));
    case Large: return icon->SetSprite(Icon("Icon_TrainingCenter_Scale_L"));
    }
}
// Grade 0 shows the differences best. The management page writes it as a level like any other, the
// list has a text of its own for it, and the details call it by the basic name. Only a centre seen
// as one's own gets the usual words with stage 0.
std::string GradeText(uint32_t grade, GradeIn place) {
    if (place == GradeIn::Management) return LevelText(grade, LevelForm::TwoDigits);
    if (place == GradeIn::List)
        return grade != 0 ? StageText(grade, "UI.TRAINING.LIST.LEVEL") : Words("UI.TRAINING.LIST.LEVEL.1");
    const bool hasName = grade == 0 && place == GradeIn::Details;
    return hasName ? Words("UI.TRAINING.ENTER.GRADE.BASIC") : Words("UI.TRAINING.ENTER.GRADE") + StageText(grade);
}
void ShowOwner(const Ref<Image>& mark, const Ref<Text>& name, const TrainingCenterState& centre, bool isOwn) {
    const int markOfOwner = centre.Int32_BangpaMarkID;
    // One's own centre always counts as owned. Another needs both signs, so a centre that isn't
    // marked empty but has mark 0 is still shown as empty.
    const bool isOwned = isOwn || (!centre.Boolean_Training_Empty && markOfOwner != 0);
    PlayerLists::ShowClanMark(mark, isOwned ? markOfOwner : 0);
    name->SetText(isOwned ? ClanText(centre.String_OwnerBangpaName) : Words("UI.TRAINING.ENTER.EMPTY"));
}
void ShowHourPrice(const Ref<Image>& currency, const Ref<Text>& price, const TrainingCenterState& centre) {
    ShowCurrency(currency, centre.Int32_Training_Index);
    // A price of 0 means that there is none to show: the icon is hidden and NoneText replaces the
    // number.
    ShowPart(currency, centre.UInt32_Cost != 0);
    price->SetText(centre.UInt32_Cost != 0
                       ? PriceLook::CostText(centre.UInt32_Cost, CurrencyOf(centre.Int32_Training_Index))
                       : NoneText);
}

// The labels must come in the order Pow, Con, Agility, Technic, and there can be four at most,
// since each takes the value at its own place in the array.
void ShowStats(std::initializer_list<Ref<Text>> labels) {
    const auto& detail = Told();
    const uint32_t grade = detail.UInt32_Training_Grade;
    const uint32_t added[] = {detail.UInt32_Stat_Pow, detail.UInt32_Stat_Con, detail.UInt32_Stat_Agility,
                              detail.UInt32_Stat_Technic};
    int stat = 0;
    for (const Ref<Text>& label : labels) {
        const uint32_t more = added[stat];
        // The second label has stat 1: it takes added[1], which is Con, and asks the tables for
        // type 2.
        const int type = stat + 1; // the tables count them from 1
        const int base = HasNewRules() ? Table().GetStatByGrade_New(detail.Int32_Training_Index, grade, type)
                                       : TextData_TrainingCenter::GetStatByGrade(grade, type);
        const std::string gain = fmt::format(" <color={}> {}</color>", TextColours::Bright, StatInColumn(more));
        // The stat from the grade and the raised part stay apart and are not summed. With nothing
        // raised only the first is written.
        label->SetText(StatNumber(base, StatDigits::Plain) + (more != 0 ? gain : ""));
        ++stat;
    }
}

bool BringsNothing(RequestEnd how) {
    return how == RequestEnd::Refused || how == RequestEnd::TimedOut || how == RequestEnd::Lost;
}
void Ask(int centre, AskedAmount question, Callback<void(int64_t)> answer) {
    // The currency of the centre replaces whatever the caller has set, so the window can't ask in
    // another one.
    question.Currency = CurrencyOf(centre);
    UIManager::instance->ConfirmWin_CostInput(question, std::move(answer));
}
void Confirm(const std::string& question, Callback<void()> yes) {
    // The callback is moved into the lambda, so it still exists when the window answers after this
    // function has returned.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, OnYes([yes = std::move(yes)] { yes(); }), question);
}
} // namespace TrainingCentres

using namespace TrainingCentres;

void TrainingCentreView::Show() {
    const auto& detail = Told();
    // The centre is taken from the details themselves and not from a number that was passed in, so
    // the name and scale always belong to the numbers shown with them.
    const auto* row = RowOf(detail.Int32_Training_Index);
    if (!row) return;
    // For one's own centre this mark stays hidden even while it is in use.
    ShowPart(Image_TrainingCenter_Inuse, detail.Boolean_Training_Inuse && !IsOwn);
    ShowScale(Image_TrainingCenter_Scale, row->Int32_Training_Scale);
    Text_TrainingCenter_Name->SetText(row->String_Training_Name);
    ShowOwner(Image_TrainingCenter_OwnerBangPa_Mark, Text_TrainingCenter_OwnerBangPa_Name, detail, IsOwn);
    Text_TrainingCenter_Grade->SetText(
        GradeText(detail.UInt32_Training_Grade, IsOwn ? GradeIn::OwnDetails : GradeIn::Details));
    ShowStats({Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility,
               Text_TrainingCenter_Stat_Technic});
    ShowHourPrice(Image_TrainingCenter_CostType, Text_TrainingCenter_Cost, detail);
}
