// The only source of chance. A test seeds it.
#pragma once
#include <cstdint>
#include <random>

class Random {
public:
    Random() : m_engine(std::random_device {}()) {}
    void seed(uint64_t seed) { m_engine.seed(seed); }
    double unit() { return std::uniform_real_distribution<>()(m_engine); } // 0 to below 1
    int below(int end) { return end > 0 ? std::uniform_int_distribution<>(0, end - 1)(m_engine) : 0; }
    double between(double low, double high) { return low + (high - low) * unit(); }

private:
    std::mt19937_64 m_engine;
};
Random& chance();
