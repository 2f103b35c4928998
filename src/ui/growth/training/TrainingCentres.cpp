#include "ui/growth/training/TrainingCentres.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClanMark.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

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
bool IsListed(int centre) {
    return RowOf(centre) && Table().m_dicData_TrainingCenterList.Contains(centre);
}
const _Data_TrainingCenterDetail& Told() {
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
    return row ? row->_costType : enum_CostType::Coin;
}
bool IsInGold(int centre) {
    return CurrencyOf(centre) != enum_CostType::Coin;
}
std::string HeldByCentreText(int centre) {
    return Words(IsInGold(centre) ? "UI.TRANING.COSTINPUT.GOLD" : "UI.TRANING.COSTINPUT.COIN");
}
bool HasNewRules() {
    return TextDataHolder::GetTextData_Define()._bUseTranningReNewAll;
}

void ShowCurrency(const Ref<Image>& icon, int centre) {
    icon->SetSprite(Icon(UIManager::instance->GetCostIconStr(CurrencyOf(centre))));
}
void ShowScale(const Ref<Image>& icon, int scale) {
    using enum _TextData_TrainingCenter::Scale;
    switch (scale) {
    case Small: return icon->SetSprite(Icon("Icon_TrainingCenter_Scale_S"));
    case Medium: return icon->SetSprite(Icon("Icon_TrainingCenter_Scale_M"));
    case Large: return icon->SetSprite(Icon("Icon_TrainingCenter_Scale_L"));
    }
}
void ShowMark(const Ref<Image>& icon, int mark) {
    if (mark != 0)
        icon->SetSpriteName(ClanMark::SymbolPicture(mark));
    else
        icon->SetSprite(Icon("Icon_Empty"));
}

void ShowStats(int centre, std::initializer_list<Ref<Text>> labels) {
    const auto& detail = Told();
    const uint32_t grade = detail.UInt32_Training_Grade;
    const uint32_t added[] = {detail.UInt32_Stat_Pow, detail.UInt32_Stat_Con, detail.UInt32_Stat_Agility,
                              detail.UInt32_Stat_Technic};
    int stat = 0; // counts from 1 in the tables
    for (const Ref<Text>& label : labels) {
        const uint32_t more = added[stat];
        ++stat;
        const int base = HasNewRules() ? Table().GetStatByGrade_New(centre, grade, stat)
                                       : TextData_TrainingCenter::GetStatByGrade(grade, stat);
        const std::string gain = fmt::format(" <color={}> {}</color>", TextColours::Bright, SignedAmount(more));
        label->SetText(ToText(base) + (more != 0 ? gain : ""));
    }
}

bool BringsNothing(RequestEnd how) {
    return how == RequestEnd::Refused || how == RequestEnd::TimedOut || how == RequestEnd::Lost;
}
void Ask(int centre, AskedAmount question, Callback<void(int64_t)> answer) {
    question.Currency = CurrencyOf(centre);
    UIManager::instance->ConfirmWin_CostInput(question, std::move(answer));
}
void Confirm(const std::string& question, Callback<void()> yes) {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [yes = std::move(yes)] { yes(); }, question);
}
} // namespace TrainingCentres

using namespace TrainingCentres;

void TrainingCentreView::Show(int centre) {
    const auto* row = RowOf(centre);
    if (!row) return;
    const auto& detail = Told();
    ShowPart(Image_TrainingCenter_Inuse, detail.Boolean_Training_Inuse && !IsOwn);
    ShowScale(Image_TrainingCenter_Scale, row->Int32_Training_Scale);
    Text_TrainingCenter_Name->SetText(row->String_Training_Name);
    const bool isOwned = IsOwn || (IsRunByClan() && detail.Int32_BangpaMarkID != 0);
    ShowMark(Image_TrainingCenter_OwnerBangPa_Mark, isOwned ? detail.Int32_BangpaMarkID : 0);
    Text_TrainingCenter_OwnerBangPa_Name->SetText(isOwned ? PlayerText(detail.String_OwnerBangpaName)
                                                          : Words("UI.TRAINING.ENTER.EMPTY"));
    const uint32_t grade = detail.UInt32_Training_Grade;
    Text_TrainingCenter_Grade->SetText(grade != 0 || IsOwn ? Words("UI.TRAINING.ENTER.GRADE") + ToText(grade)
                                                           : Words("UI.TRAINING.ENTER.GRADE.BASIC"));
    ShowStats(centre, {Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility,
                       Text_TrainingCenter_Stat_Technic});
    ShowCurrency(Image_TrainingCenter_CostType, centre);
    ShowPart(Image_TrainingCenter_CostType, detail.UInt32_Cost != 0);
    Text_TrainingCenter_Cost->SetText(detail.UInt32_Cost != 0 ? PriceLook::SumText(detail.UInt32_Cost) : "-");
}
