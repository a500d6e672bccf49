# The first visit to the band.
stage hills
music odd
doll mio at=1.4,0,0.4
doll ren at=-1.6,0,0.6 turn=right
doll drop at=0,0,1.6
hide drop time=0
camera at=0,1.6,0 far=12
fade in
mio: 楽団をはじめたの。団員は、\nわたしと、<wait=0.4>……これから来るひと。 | I've started a band. The members are me and…<wait=0.4> whoever comes next.
ren: つまり、ひとり。 | So, one.
effect splash at=0,0,1.6
sound splash
show drop
emote ren surprise
jingle bell
mio: ふたり！　ほら、いま音を出した。 | Two! Look, it just played a note.
flip drop on
emote drop sweat
ren: あっち向いちゃったけど。 | It has turned its back on us.
mio: 指揮者むきだね。道で会った子は、\nみんなつれてきて。 | A born conductor. Bring me everything you meet on the road.
fade out
