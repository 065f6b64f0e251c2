// Amounts and times as the player reads them. Each place has its own way to shorten large amounts.
#pragma once
#include <string>
#include <string_view>

std::string ValueText(int value, std::string_view prefix = {});  // counters and pads: 999, 1.23K, 15K, 1.50M
std::string ConvertToKFormat(int number);                        // lottery and event: 1.5K, 2000K
std::string FormatNumber(int number);                            // exchange and weapons: 1.25K, 1.5M, 2B
std::string GetMeasuredAmountAsString(int amount);               // map: 1.0K, 12.3K, 1.0M
std::string GetMeasuredAmountAsString(float amount);

std::string MinutesText(float seconds);  // badges over people and wards: 61.5 s is "01分:02秒"
