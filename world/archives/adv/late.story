# The clock tower has stopped.
cast ren 101 レン | Ren
cast gou 103 ゴウ | Gou
bg 2
music 10102
fade in 0.6
: パン屋は、先週の火曜日のパンを焼いていた。 | The baker was baking last Tuesday's bread.
enter gou 150
gou: 町じゅうが遅刻だ。だから、だれも遅刻じゃない。 | The whole town is late. So nobody is.
enter ren -150
ren: 大時計が止まってから、ずっと？ | Ever since the great clock stopped?
gou: 中で、忘れものが目をさました。……編みものを持って行くといい。長くなる。 | Inside, what was forgotten has woken up. Take your knitting. It will be a while.
fade out 0.6
