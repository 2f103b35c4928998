// What the windows of training centres show and ask alike.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/AskedPrice.h"

class Image;
class Text;
class _Data_TrainingCenterAution;
class _Data_TrainingCenterDetail;
class _TextData_TrainingCenter;
enum class RequestEnd;
enum class enum_CostType : int32_t;

namespace TrainingCentres {
using namespace TrainingAction;
enum AuctionPhase : uint32_t { Quiet, Bidding, Defence };

const _TextData_TrainingCenter* RowOf(int centre); // null for one that the client doesn't know
bool IsListed(int centre);                         // the server has told of it
const _Data_TrainingCenterDetail& Told();          // as the server last told, and empty while it is asked
bool IsRunByClan();                                // the centre that it tells of
const _Data_TrainingCenterAution& Auction();
enum_CostType CurrencyOf(int centre); // coins or gold
bool IsInGold(int centre);
bool HasNewRules(); // of stats, and of what their money may be used for

void ShowCurrency(const Ref<Image>& icon, int centre);
void ShowScale(const Ref<Image>& icon, int scale);
void ShowMark(const Ref<Image>& icon, int mark); // of the clan that owns it; 0: nobody
// Power, constitution, agility and technique, with what the clan has added.
void ShowStats(int centre, std::initializer_list<Ref<Text>> labels);

bool BringsNothing(RequestEnd how); // who has asked still waits, and nothing comes
// Asks the player for an amount in the centre's currency.
void Ask(int centre, AskedAmount question, Callback<void(int64_t amount)> answer);
void Confirm(const std::string& question, Callback<void()> yes);
} // namespace TrainingCentres

// A centre with its owner, its stats and its price.
class TrainingCentreView : public Component {
public:
    void Show(int centre);

    Ref<SceneObject> Image_TrainingCenter_Inuse;
    Ref<Image> Image_TrainingCenter_Scale, Image_TrainingCenter_OwnerBangPa_Mark, Image_TrainingCenter_CostType;
    Ref<Text> Text_TrainingCenter_Name, Text_TrainingCenter_OwnerBangPa_Name, Text_TrainingCenter_Grade,
        Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility,
        Text_TrainingCenter_Stat_Technic, Text_TrainingCenter_Cost;
    bool IsOwn = false; // for the clan that runs it

    TrainingCentreView() : Component(Steps::None) {}
};
