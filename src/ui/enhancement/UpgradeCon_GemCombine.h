// Joins stones of the five elements into better ones.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class UpgradeCon_GemCombine : public UpgradeCon_Base {
public:
    void NetworkResult(int result, const List<int>& indexes, const List<int64_t>& uniques);
};
