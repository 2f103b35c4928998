// The dialog of the older windows. Its object is shown first, then one of these fills it.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"

enum class CostType : int32_t;

class ConfirmManager : public Component {
public:
    // A button type of 0 has no way to say no.
    void SetConfirm(int btnType, const std::string& content, Delegate_ConfirmReceive dele, const std::string& title,
                    bool bCelebrate, const std::string& confirmBtn);
    void SetConfirm_Cost(int btnType, const std::string& strCostT, int cost, int myCoin, Delegate_ConfirmReceive dele,
                         const std::string& title, const std::string& strMyCoin, ::CostType CostType);
    void SetConfirm_Cost(int btnType, const std::string& strCostT, int64_t cost, int64_t myCoin,
                         Delegate_ConfirmReceive dele, const std::string& title, const std::string& strMyCoin,
                         ::CostType CostType);
};
