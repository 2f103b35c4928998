// Asks before all results of a redraw are registered.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

enum class ConfirmType : int32_t;
enum class enum_BtnType : int32_t;

class UICon_Confirm_EntireRegist : public UICon {
public:
    void ConfirmWin(enum_BtnType buttonType, Delegate_ConfirmReceive_EntireRegist dele, const List<int>& idList,
                    ConfirmType confirmType, const std::string& content1, const std::string& content2,
                    const std::string& var, const std::string& title, const std::string& leftBtn,
                    const std::string& rightBtn);
};
