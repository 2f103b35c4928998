// What things give altogether, such as the entries of a book: one line for each stat.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;
class Text;

std::string StatSumLines(const Dictionary<int, int>& sums);

// The label is hidden while there is nothing, and the other part says so instead.
void ShowStatSums(const Dictionary<int, int>& sums, const Ref<Text>& label, const Ref<SceneObject>& none);
