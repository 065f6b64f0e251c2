// Several postures to choose from, some more likely than others.
#pragma once
#include <numeric>
#include <string>
#include <vector>

#include "engine/Animator.h"
#include "engine/Random.h"

struct StateChoice {
    std::vector<std::string> m_StateNames;
    std::vector<int> animationWeight;  // one for each name; else all are equal
    float CrossFadeWeight = 0.2f;      // seconds

    void PlayOne(Animator& animator) {
        if (animationWeight.size() != m_StateNames.size()) animationWeight.assign(m_StateNames.size(), 1);
        int draw = Random::Range(0, std::accumulate(animationWeight.begin(), animationWeight.end(), 0));
        for (size_t i = 0; i < m_StateNames.size(); i++) {
            draw -= animationWeight[i];
            if (draw < 0) return animator.Play(m_StateNames[i], CrossFadeWeight);
        }
    }
};
