// Shows the sum of many stats, such as those from all entries of a book, with one line for each stat.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class SceneObject;
class Text;

std::string StatSumLines(const Dictionary<int, int>& sums);

// If there are no stats, the label is hidden and `none` is shown in its place.
void ShowStatSums(const Dictionary<int, int>& sums, const Ref<Text>& label, const Ref<SceneObject>& none);
