// Functions that several windows of training centres use.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/AskedPrice.h"

class Image;
class Text;
class _Data_TrainingCenterAution;
class _Data_TrainingCenterDetail;
class _TextData_TrainingCenter;
enum class RequestEnd;
enum class enum_CostType : int32_t;
struct TrainingCenterState;

namespace TrainingCentres {
const _TextData_TrainingCenter* RowOf(int centre); // null if the client doesn't know this centre
bool IsListed(int centre);                         // whether the server has sent this centre
// The details that the server has sent last; empty while it is being asked for them.
const _Data_TrainingCenterDetail& Told();
bool IsRunByClan(); // whether a clan runs the centre of these details
const _Data_TrainingCenterAution& Auction();
enum_CostType CurrencyOf(int centre); // coins or gold
bool IsInGold(int centre);
std::string HeldByCentreText(int centre); // "수련장 보유 엽전", the words beside the money of the centre
bool HasNewRules();                       // whether the newer rules hold for stats and for using the centre's money

void ShowCurrency(const Ref<Image>& icon, int centre);
void ShowScale(const Ref<Image>& icon, int scale);
// How a centre's grade is written. In the list and in the details grade 0 has a name.
enum class GradeIn {
    List,       // "2등급"
    Details,    // "수련장 등급 2"
    OwnDetails, // the same for the clan that runs the centre, which reads grade 0 as a number
    Management  // "Lv.02", where that clan raises it
};
std::string GradeText(uint32_t grade, GradeIn place);
// The clan that runs the centre. isOwn: it is known to be the player's, and is shown even without a mark.
void ShowOwner(const Ref<Image>& mark, const Ref<Text>& name, const TrainingCenterState& centre, bool isOwn = false);
void ShowHourPrice(const Ref<Image>& currency, const Ref<Text>& price, const TrainingCenterState& centre);
// Writes power, constitution, agility and technique on the labels, as the details have them, with the points that the
// clan has added.
void ShowStats(std::initializer_list<Ref<Text>> labels);

bool BringsNothing(RequestEnd how); // true if no answer comes any more, although the caller still waits for it
// Asks the player for an amount in the centre's currency.
void Ask(int centre, AskedAmount question, Callback<void(int64_t amount)> answer);
void Confirm(const std::string& question, Callback<void()> yes);
} // namespace TrainingCentres

// Shows the centre of the details with its owner, its stats and its price.
class TrainingCentreView : public Component {
public:
    void Show();

    Ref<SceneObject> Image_TrainingCenter_Inuse;
    Ref<Image> Image_TrainingCenter_Scale, Image_TrainingCenter_OwnerBangPa_Mark, Image_TrainingCenter_CostType;
    Ref<Text> Text_TrainingCenter_Name, Text_TrainingCenter_OwnerBangPa_Name, Text_TrainingCenter_Grade,
        Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility,
        Text_TrainingCenter_Stat_Technic, Text_TrainingCenter_Cost;
    bool IsOwn = false; // the view belongs to the clan that runs the centre

    TrainingCentreView() : Component(Steps::None) {}
};
