// Opens a panel out of turn, for those who look after its picture.
#pragma once
#include <string_view>
#include <vector>

bool OpenPanel(std::string_view name);  // false: there is none of that name
std::vector<std::string_view> PanelNames();
