// Lets the player choose what a registered entry is traded for. The window lies within its stage.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class JobChangeCon_Trades;
class ListItem_JobChange_Trade;
struct TradeData;

class UICon_Confirm_JobChange_Trade : public UICon {
public:
    using UICon::Open;
    void Open(const Ref<JobChangeCon_Trades>& stage, const std::shared_ptr<TradeData>& picked);
    void OnClickSelect(int place); // pressing the chosen one again cancels the choice
    void OnClickConfirm();

    Ref<SceneObject> ListCon; // contains one row at first; copies are made if more are needed
    Ref<Image> Button_Confirm;
    Ref<JobChangeCon_Trades> owner;
    std::shared_ptr<TradeData> trade;
    int selectIdx = -1;

protected:
    void Created() override;

private:
    void ConfirmButtonSetting();
    List<Ref<ListItem_JobChange_Trade>> ListItems;
};

class UICon_Confirm_JobChange_DogamList : public UICon_Confirm_JobChange_Trade {};
class UICon_Confirm_JobChange_SujibList : public UICon_Confirm_JobChange_Trade {};
